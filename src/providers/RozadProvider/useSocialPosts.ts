/*
 * Decides where a tapped post leads when only its id is known. The post is read first, then the
 * lesson it may announce; a lesson is offered to the shell and, if not taken there, to the player.
 */
import { firstDelivery } from 'social-client/firstDelivery';
import { PostRepository } from 'social-client/PostRepository';
import type { Post } from 'social-client/types';

import { getLessonById } from '@/api/lessons';
import { navigationRef } from '@/navigation/navigationRef';
import { requestPlayLesson } from '@/playback/playLessonRequest';
import { usePlayerNavigation } from '@/playback/usePlayerNavigation';

/** A post that announces a daily session leads to the session itself. */
async function announcedLesson(postId: string) {
  // A post that can't be read counts as one without an announcement, so the tap still opens its
  // page.
  const post = await firstDelivery<Post>((callback) => PostRepository.getPost(postId, callback)).catch(
    () => undefined,
  );
  const { type, lessonId } = post?.metadata ?? {};
  return type === 'daily_session' && lessonId ? getLessonById(lessonId) : undefined;
}

/** What happens when a post in the members' network is tapped. */
export function useSocialPosts() {
  const { initializePlayer } = usePlayerNavigation();

  async function goToPostDetailPage(postId?: string) {
    if (!postId) return;
    const lesson = await announcedLesson(postId);
    // Also reached when the announced lesson no longer exists.
    if (!lesson) navigationRef.navigate('App', { screen: 'Network', params: { postId } });
    else if (!requestPlayLesson(lesson)) await initializePlayer(lesson, 'social_post');
  }

  return { goToPostDetailPage };
}
