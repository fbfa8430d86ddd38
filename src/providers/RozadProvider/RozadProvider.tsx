/*
 * Connects the signed-in member to the social kit. A session object, created once, holds the
 * connection state in a store; effects start it and tell it who the member is, and the store's
 * changes redraw this provider. From that state it derives the flags that screens read from the
 * context and the credentials that the kit gets.
 */
import { use, useEffect, useState, type PropsWithChildren } from 'react';
import { RozadUiKitProvider } from 'social-kit/RozadUiKitProvider';
import type { WrittenComment } from 'social-kit/store/commentWritten';

import { ActivityIndicatorContext } from '@/contexts/ActivityIndicatorContext';
import { NotificationsContext } from '@/contexts/NotificationsContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import { RozadIntegrationContext } from '@/contexts/RozadIntegrationContext';
import { ROZAD_API_ENDPOINT, ROZAD_API_KEY, ROZAD_API_REGION, ROZAD_BRAND_USERNAMES } from '@/defines';
import { useV2ColorScheme } from '@/theme/colorScheme';
import { useStore } from '@/utils/createStore';
import { autoJoinCommunities } from './autoJoinCommunities';
import { createRozadSession } from './createRozadSession';
import { socialKitConfig } from './socialKitConfig';
import { goToPostDetailPage } from './socialPosts';

/** What a member writes in the network counts towards their level. */
async function countComment({ commentId, parentAuthorId }: WrittenComment) {
  // Imported on demand, so the module is loaded with the first comment and not with the provider.
  const { creditComment } = await import('@/api/rozad/comments');
  await creditComment(commentId, parentAuthorId ? { userId: parentAuthorId } : undefined);
}

export function RozadProvider({ children }: PropsWithChildren) {
  const { currentProfile } = use(ProfileContext);
  const { showWaiting } = use(ActivityIndicatorContext);
  const { fcmToken } = use(NotificationsContext);
  // The function itself is passed, so React calls it on the first render and keeps that session
  // afterwards.
  const [session] = useState(createRozadSession);
  const state = useStore(session.store, (held) => held);

  const memberId = currentProfile?.id;
  // What start returns serves as the clean-up of the effect. Effects run in the order they are
  // written, so the session is started before it first hears of a member.
  useEffect(() => session.start(), [session]);
  // Depends on the id alone, so other changes to the profile don't disturb the session. Signing
  // out passes undefined.
  useEffect(() => session.setMember(memberId), [session, memberId]);

  // The member's profile changes a moment before the session is told: a token of the former member must not be used.
  const identity = state.identity?.userId === memberId ? state.identity : undefined;
  // A failure outranks both an established session and a timeout.
  const isAvailable = !!memberId && !state.hasFailed;
  const isEstablished = isAvailable && state.sessionState === 'established';
  // After a timeout isRozadInitialized is true while isRozadSessionEstablished stays false, so
  // waiting can end without a connection. Code that needs the connection must check the second
  // one.
  const value = {
    isRozadInitialized: isEstablished || (isAvailable && state.hasTimedOut),
    isRozadSessionEstablished: isEstablished,
    isRozadUnavailable: !!memberId && state.hasFailed,
    retryRozadConnection: session.retry,
  };

  // While the identity doesn't match the member, user id, auth token and push token are all
  // withheld together, yet the children are still drawn.
  return (
    <RozadIntegrationContext value={value}>
      <RozadUiKitProvider
        configs={socialKitConfig}
        colorScheme={useV2ColorScheme()}
        apiKey={ROZAD_API_KEY}
        apiRegion={ROZAD_API_REGION}
        apiEndpoint={ROZAD_API_ENDPOINT}
        userId={identity?.userId}
        authToken={identity?.authToken}
        fcmToken={identity && fcmToken}
        displayName={currentProfile ? `${currentProfile.firstName} ${currentProfile.lastName}` : ''}
        onRenewAuthToken={session.renewToken}
        communityIds={state.communityIds}
        joinCommunities={autoJoinCommunities}
        brandUserNames={ROZAD_BRAND_USERNAMES}
        onComment={countComment}
        behaviour={{
          RozadGlobalFeedComponentBehavior: {
            // The post is opened from its metadata, and the id is not used. showWaiting is handed
            // over because hooks can't be called in that function.
            goToPostDetailPage: (_postId, metadata) => goToPostDetailPage(showWaiting, metadata),
          },
        }}
      >
        {children}
      </RozadUiKitProvider>
    </RozadIntegrationContext>
  );
}
