import { use } from 'react';

import { RozadIntegrationContext } from '@/contexts/RozadIntegrationContext';
import { useRozadComments } from '@/v2/lib/useRozadComments';
import { PollTeaser } from './PollTeaser';

type Props = { postId: string; isVisible: boolean; color: string; onPress?: () => void };

/** The latest word on a lesson, followed while its poll is in view. */
export function LivePollTeaser({ postId, isVisible, ...props }: Props) {
  const { isRozadInitialized } = use(RozadIntegrationContext);
  const [comment] = useRozadComments(postId, null, isRozadInitialized && isVisible).comments;
  return comment && <PollTeaser comment={comment} {...props} />;
}
