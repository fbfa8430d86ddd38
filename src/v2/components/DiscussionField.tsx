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

/**
 * The field for a comment or a reply under a lesson. The lesson's card and the player share what is typed in it, and
 * the text is still there after a reload.
 */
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
