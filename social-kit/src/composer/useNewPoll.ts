import { useState } from 'react';
import { Keyboard } from 'react-native';
import { PollRepository } from 'social-client/PollRepository';
import { PostRepository } from 'social-client/PostRepository';

import { isBlockedWord, withBlockedWordAlert } from '../data/blockedWord';
import { useDraft } from '../data/drafts';
import { checkCommunityPermission } from '../data/moderators';
import { newsfeed } from '../data/newsfeed';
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
  const { draft, change, discard, sentId } = useDraft(`poll/${targetId}`, emptyPoll);
  /** The poll on its way. It stays in sight until the page has closed. */
  const [sent, setSent] = useState<PollDraft>();

  const close = () => navigation.isFocused() && navigation.goBack();

  async function write() {
    const { data: poll } = await PollRepository.createPoll({ ...toPoll(draft), sentId });
    await PostRepository.createPost({
      targetType,
      targetId,
      data: { pollId: poll.pollId, text: draft.text },
      metadata: { mentioned: draft.mentions, sentId },
    });
  }

  async function submit() {
    Keyboard.dismiss();
    setSent(draft);
    try {
      await withBlockedWordAlert(write());
    } catch (error) {
      setSent(undefined);
      if (!isBlockedWord(error))
        store.ui.showToastMessage({ toastMessage: "Your poll wasn't posted. Please try again." });
      return;
    }
    discard();
    const { postSetting, needApprovalOnPostCreation } = target.community ?? {};
    const isReviewed =
      postSetting === 'ADMIN_REVIEW_POST_REQUIRED' &&
      needApprovalOnPostCreation &&
      !(await checkCommunityPermission(targetId, userId));
    if (isReviewed) {
      tellOfReview(close);
      return;
    }
    void newsfeed.showNews();
    close();
  }

  return { ...target, draft: sent ?? draft, change, isSending: !!sent, submit: () => void submit() };
}
