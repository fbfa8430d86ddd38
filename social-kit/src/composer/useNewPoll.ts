/*
 * Keeps the draft of a new poll for one target and posts it. Posting takes two requests, as the
 * poll must exist before a post can point to it. Afterwards the member is either told that the
 * post awaits review or taken back to the feed, and a page they have left meanwhile is not closed
 * a second time.
 */
import { Keyboard } from 'react-native';
import { PollRepository } from 'social-client/PollRepository';
import { PostRepository } from 'social-client/PostRepository';

import { isBlockedWord, withBlockedWordAlert } from '../data/blockedWord';
import type { Draft } from '../data/drafts';
import { checkCommunityPermission } from '../data/moderators';
import { newsfeed } from '../data/newsfeed';
import { useForm } from '../data/useForm';
import { useKitNavigation, type KitRoutes } from '../navigation/routes';
import { useAuth } from '../session/AuthContextProvider';
import { store } from '../store/store';
import { emptyPoll, toPoll, type PollDraft } from './pollDraft';
import { useReviewNotice } from './useReviewNotice';
import { useTarget } from './useTarget';

/** Asks a community or the member's own followers something. */
export function useNewPoll(params: KitRoutes['CreatePoll']) {
  const { targetType, targetId } = params;
  const navigation = useKitNavigation();
  const { userId = '' } = useAuth().client;
  const target = useTarget(params);
  const tellOfReview = useReviewNotice();
  const { draft, change, isSending, send } = useForm(`poll/${targetId}`, emptyPoll);

  // Handed on to the review notice, so focus is tested when it's called, not when it's made.
  const close = () => navigation.isFocused() && navigation.goBack();

  // `sentId` belongs to the draft and not to the poll's fields, so it's split off and sent along
  // with both requests. The second needs the `pollId` that the first returns, so they can't run
  // side by side.
  async function write({ sentId, ...poll }: Draft<PollDraft>) {
    const { data } = await PollRepository.createPoll({ ...toPoll(poll), sentId });
    return PostRepository.createPost({
      targetType,
      targetId,
      data: { pollId: data.pollId, text: poll.text },
      metadata: { mentioned: poll.mentions, sentId },
    });
  }

  async function submit() {
    Keyboard.dismiss();
    const post = await send(
      (poll) => withBlockedWordAlert(write(poll)),
      (error) => {
        if (!isBlockedWord(error))
          store.ui.showToastMessage({ toastMessage: "Your poll wasn't posted. Please try again." });
      },
    );
    // Without a post the page stays open, and the failure has been reported by the callback above.
    if (!post) return;
    const { postSetting, needApprovalOnPostCreation } = target.community ?? {};
    // The permission is asked for last, so the request is made only when both settings call for
    // review. A target without a community gives `undefined` for both and counts as not reviewed.
    const isReviewed =
      postSetting === 'ADMIN_REVIEW_POST_REQUIRED' &&
      needApprovalOnPostCreation &&
      !(await checkCommunityPermission(targetId, userId));
    if (isReviewed) {
      tellOfReview(close);
      return;
    }
    // If the member has left the page, nothing moves under them: the poll comes when the feed is read the next time.
    if (!navigation.isFocused()) return;
    void newsfeed.showNews();
    navigation.goBack();
  }

  return { ...target, draft, change, isSending, submit: () => void submit() };
}
