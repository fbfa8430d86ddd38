/*
 * Checks which address a lesson marked as downloaded gets, going by what its file on the device
 * begins with, and whether a false download is removed. Every case reports the lesson as
 * downloaded and has an address ready, so only the stored file decides.
 */
import type { PropsWithChildren } from 'react';
import { act, renderHook } from '@testing-library/react-native';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { DownloadContentContext, downloadContentDefaults } from '@/contexts/DownloadContentContext';
import { SignedUrlContext, signedUrlDefaults } from '@/contexts/SignedUrlContext';
import { files } from '@/device/files';
import { getPermAudioFilePath } from './permFiles';
import { useLessonPlaybackResolver } from './useLessonPlaybackResolver';

// The resolver imports this module, but resolving an address calls nothing in it.
jest.mock('@/api/contentGroup', () => ({}));

const fromNetwork = { contentUrl: 'https://media/a', isDownloaded: false };
const fromDevice = { contentUrl: getPermAudioFilePath('path', 'a'), isDownloaded: true };

// Only a stored web page is deleted. A file that can't be read also falls back to the network, but
// its download entry stays.
test.each([
  ['a sound', 'ID3\x04', fromDevice, 0],
  ['a sound without a title', '\xFF\xFB\x90', fromDevice, 0],
  ['the login page of a network', '\n <!DOCTYPE html>', fromNetwork, 1],
  ['nothing any more', undefined, fromNetwork, 0],
])('a downloaded lesson of which the device holds %s', async (_, beginning, found, deletions) => {
  jest.spyOn(files, 'beginning').mockImplementation(async () => {
    if (beginning === undefined) throw new Error('No such file');
    return beginning;
  });
  const deleteLesson = jest.fn(async () => true);
  const downloads = { ...downloadContentDefaults, isLessonDownloaded: () => true, deleteLesson };
  const urls = { ...signedUrlDefaults, getSignedUrlsObjectForId: () => ({ audioUrl: 'https://media/a' }) };
  const wrapper = ({ children }: PropsWithChildren) => (
    <SignedUrlContext value={urls}>
      <DownloadContentContext value={downloads}>{children}</DownloadContentContext>
    </SignedUrlContext>
  );
  const { result } = renderHook(useLessonPlaybackResolver, { wrapper });
  const lesson = { id: 'a', audioStreamPath: 'a' } as Lesson;
  const answer = await result.current.resolveContentUrl(lesson, { id: 'path' } as ContentGroup, 'audio');
  // The deletion isn't awaited by the resolver, so its promises have to run before the calls are
  // counted.
  await act(async () => {});
  expect(answer).toEqual(found);
  expect(deleteLesson).toHaveBeenCalledTimes(deletions);
});
