/*
 * Checks `profileContent` row by row: a title, what is known, and the expected content. A fact
 * left out of a row stands for one that has not loaded yet.
 */
import { profileContent } from './profileContent';

// `as const` keeps values such as 'pending' as literal types instead of widening them to string.
it.each([
  ['one’s own, whose status is never given', { isOwn: true }, 'posts'],
  ['a stranger’s, before anything is known', { isOwn: false }, 'unknown'],
  ['a stranger’s, before the network’s setting is known', { isOwn: false, status: 'none' }, 'unknown'],
  ['not followed, open', { isOwn: false, status: 'none', isPrivateNetwork: false }, 'posts'],
  ['asked, private', { isOwn: false, status: 'pending', isPrivateNetwork: true }, 'private'],
  ['followed, private', { isOwn: false, status: 'accepted', isPrivateNetwork: true }, 'posts'],
  ['blocked', { isOwn: false, status: 'blocked', isPrivateNetwork: false }, 'nothing'],
] as const)('a profile, %s', (_, known, content) => expect(profileContent(known)).toBe(content));
