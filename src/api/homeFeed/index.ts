/*
 * Fetches the home feed, whole or section by section, and reports what the member does with it.
 * The whole feed comes from one bootstrap request that may have been sent ahead: `getFeedThatCame`
 * uses it only if the answer is here, while `getHomeFeedBootstrap` waits for it or asks anew.
 * Answers are turned into sections by the parser, and a failed call travels as a `ProjectError`
 * value that has to be tested for before the data is read.
 */
import { executeCloudFunction, type CloudFunctionResponse } from '@/api';
import { hearReplyCounts } from '@/api/journal';
import type { Lesson } from '@/api/lessons/types';
import { reader } from '@/api/reader';
import { parseSignedUrls } from '@/api/signedUrls/parser';
import type { SignedUrlReceiver } from '@/api/signedUrls/types';
import { callForSure } from '@/api/unsentCalls';
import { getProjectErrorForCode, isProjectError, type ProjectError } from '@/utils/errors';
import { log } from '@/utils/log';
import { askForFeed, takeFeedAhead, takeFeedThatCame } from './ahead';
import {
  firstExperts,
  parseBootstrap,
  parseClip,
  parseFeedLessons,
  parseFeedReflections,
  readClips,
  toExpertVideo,
} from './parser';
import type { ExpertVideo, FeedReflection, HomeFeedBootstrap } from './types';

// Lists give nothing when they could not be read, so that the feed keeps what it shows; [] means that there is none.

const call = (name: string, payload: Record<string, unknown> = {}) =>
  executeCloudFunction<CloudFunctionResponse>(name, payload, 'ThirdGen');

/** The feed is the first thing a member sees: what fails is tried once more at once. */
async function executeFeedFunction(name: string, payload?: Record<string, unknown>) {
  // The second answer stands even if it is an error, so at most two requests go out. Each of them
  // starts with a time budget of its own.
  const answer = await call(name, payload);
  return isProjectError(answer) ? call(name, payload) : answer;
}

const listOf = (value: unknown): readonly unknown[] => (Array.isArray(value) ? value : []);

/**
 * Shared by the awaited feed and the one that came early, so both hand over URLs and reply counts
 * alike. An answer without `data` becomes a generic error.
 */
function readBootstrap(answer: CloudFunctionResponse | ProjectError, receiveUrls?: SignedUrlReceiver) {
  if (isProjectError(answer)) return answer;
  if (!answer?.data) return getProjectErrorForCode('generic');
  // The signed URLs lie beside `data`, not in it. They are handed over before the sections are
  // returned, so the receiver has them before the caller has the lessons.
  receiveUrls?.(parseSignedUrls(answer.preSignedUrls), 'getHomeFeedBootstrap');
  const sections = parseBootstrap(answer.data);
  hearReplyCounts(sections.reflections ?? []);
  return sections;
}

/** All sections of the feed in one answer. */
export const getHomeFeedBootstrap = reader(
  '[API] getHomeFeedBootstrap error',
  undefined,
  async (receiveUrls?: SignedUrlReceiver): Promise<HomeFeedBootstrap | ProjectError> => {
    const answer = await (takeFeedAhead() ?? askForFeed());
    // An error is tried once more, also when it came from the request sent ahead. An answer that
    // merely lacks `data` is not: it becomes an error only inside `readBootstrap`.
    return readBootstrap(isProjectError(answer) ? await askForFeed() : answer, receiveUrls);
  },
);

/** The feed that was asked for at the start, if its answer is here already: the first drawing can show it then. */
export function getFeedThatCame(receiveUrls: SignedUrlReceiver): HomeFeedBootstrap | undefined {
  // This function isn't wrapped in `reader`, so it has to catch what the parsing or the receiver
  // throws; otherwise the first drawing would fail with it.
  try {
    const answer = takeFeedThatCame();
    const feed = answer && readBootstrap(answer, receiveUrls);
    // An answer that is an error has been taken out as well, so the next `getHomeFeedBootstrap`
    // sends a fresh request instead of meeting the same error.
    return isProjectError(feed) ? undefined : feed;
  } catch (error) {
    log('[API] getHomeFeedBootstrap error', error);
    return undefined;
  }
}

async function readSessions(name: string, limit?: number): Promise<Lesson[] | ProjectError> {
  const answer = await executeFeedFunction(name, { limit });
  return isProjectError(answer) ? answer : parseFeedLessons(listOf(answer?.data?.sessions));
}

export const getUnreadChronologicalSessions = reader(
  '[API] getUnreadChronologicalSessions error',
  undefined,
  (limit?: number) => readSessions('getUnreadChronologicalSessions', limit),
);

export const getTopRankedSessions = reader('[API] getTopRankedSessions error', undefined, (limit?: number) =>
  readSessions('getTopRankedSessions', limit),
);

/** The clips of a mentor that can be played, in their order. */
export const getMentorBonusClips = reader('[API] getMentorBonusClips error', [], async (authorId: string) => {
  const answer = await call('getMentorBonusClips', { authorId });
  if (isProjectError(answer)) return answer;
  // Here `data` itself is the list, whereas the session answers hold theirs under `sessions`.
  return readClips(answer?.data)
    .map(parseClip)
    .filter(({ videoUrl }) => videoUrl);
});

/**
 * Makes an entry showable. One without a lesson id is given up before any request is spent on it;
 * one whose short has no video costs a further call for the mentor's clips.
 */
async function completeExpert(raw: Record<string, any>): Promise<ExpertVideo | undefined> {
  if (!raw?.lesson?.id) return undefined;
  const { short } = raw;
  if (short?.videoUrl) {
    const clip = parseClip(short);
    // `parseClip` drops the expiry time and derives the thumbnail from a path, so the expiry and a
    // ready thumbnail URL are taken from the raw short again.
    return toExpertVideo(raw, {
      ...clip,
      videoUrl: short.videoUrl,
      thumbnailUrl: clip.thumbnailUrl ?? short.thumbnailUrl,
      videoUrlExpiresAt: short.videoUrlExpiresAt,
    });
  }
  // Clips without a video are already filtered out, so the first short found can be played. The
  // test below covers a mentor who has none.
  const clip = (await getMentorBonusClips(raw.authorId)).find(({ type }) => type === 'short');
  return clip?.videoUrl ? toExpertVideo(raw, { ...clip, videoUrl: clip.videoUrl }) : undefined;
}

export const getTrendingExperts = reader(
  '[API] getTrendingExperts error',
  undefined,
  async (limit = 8): Promise<ExpertVideo[] | ProjectError> => {
    const answer = await executeFeedFunction('getTrendingExperts', { limit });
    if (isProjectError(answer)) return answer;
    const entries = listOf(answer?.data?.expertVideos) as Record<string, unknown>[];
    // `Promise.all` keeps the order of the entries, whichever finishes first. Eight are asked for
    // by default and four are kept, so four may prove incomplete before the row gets shorter.
    return firstExperts(await Promise.all(entries.map(completeExpert)));
  },
);

/** Nobody waits for it. */
export async function markShortWatched(shortId: string) {
  const answer = await executeFeedFunction('markShortWatched', { shortId });
  if (isProjectError(answer)) log('[API]', 'markShortWatched error', answer.code, answer.message);
}

export const getFeedReflections = reader(
  '[API] getFeedReflections error',
  [],
  async (): Promise<FeedReflection[] | ProjectError> => {
    const answer = await call('getReflection');
    if (isProjectError(answer)) return answer;
    // The answer may carry a list or a single question, which is wrapped so that both take the
    // same path.
    const { reflections, reflection } = answer?.data ?? {};
    const questions = parseFeedReflections(Array.isArray(reflections) ? reflections : [reflection]);
    hearReplyCounts(questions);
    return questions;
  },
);

/** Takes a session off the member's feed for good. Without a connection this is sent with the next one. */
export const recordHomeFeedEvent = (lessonId: string, action: 'dismiss') =>
  callForSure('recordHomeFeedEvent', { lessonId, action }, `${action}/${lessonId}`, 'ThirdGen');
