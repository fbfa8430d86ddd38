import { useKeptText, useKeptTexts } from '@/hooks/useKeptTexts';
import { firstNameOf, type RealComment } from '@/v2/lib/rozadComments';
import { MessageField } from './MessageField';
import { fieldOf, type LessonDiscussion } from './useLessonDiscussion';

type Props = {
  discussion: LessonDiscussion;
  /** The comment that is answered. */
  parent?: RealComment;
  onSent?: () => void;
  onRevealInput?: (distance: number) => void;
};

/** A line to write in under a lesson. What is begun in one place goes on in the other, and outlives both. */
export function DiscussionField({ discussion, parent, onSent, onRevealInput }: Props) {
  const field = fieldOf(discussion.postId, parent);
  const { keep } = useKeptTexts();

  async function send(text: string) {
    const isSent = await discussion.send(text, parent);
    if (isSent) onSent?.();
    return isSent;
  }

  return (
    <MessageField
      small={!!parent}
      autoFocus={!!parent}
      placeholder={parent ? `Reply to ${firstNameOf(parent.name)}…` : 'Add a comment…'}
      initialText={useKeptText(field)}
      onType={(typed) => keep(field, typed)}
      onSend={send}
      onRevealInput={onRevealInput}
    />
  );
}
