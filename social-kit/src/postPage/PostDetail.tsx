/*
 * Opens the post named in the route; `key` mounts a fresh page for another id, so menu and editor
 * state start anew.
 */
import { useEffect } from 'react';

import { log } from '@/utils/log';
import type { KitScreenProps } from '../navigation/routes';
import { RozadPostDetailPage } from './RozadPostDetailPage';

export default function PostDetail({ route }: KitScreenProps<'PostDetail'>) {
  const { postId } = route.params;
  useEffect(() => log('[POST_DETAIL] Rendering with postId:', postId), [postId]);
  return <RozadPostDetailPage key={postId} postId={postId} />;
}
