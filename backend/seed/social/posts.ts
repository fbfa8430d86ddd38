/*
 * Turns short post seeds into posts, polls and the files behind pictures and videos. socialPosts
 * hands each seed to add, which fills three maps shared by the whole call; attachments become
 * child posts whose ids the parent lists. Times are counted back from days.now, so the demo looks
 * fresh whenever it is seeded. The newsfeed and the announcements of past sessions are ordered by
 * position, the other lists by their age in hours. Seeds that name a lesson need it in the lessons
 * passed in, because its publishing time is read.
 */
import type { FileRecord, PollRecord, PostData, PostRecord } from '../../social/records';

import type { Days } from '../days';
import type { LessonDocument } from '../lessons';

import { nameOf } from './people';

type Poll = {
  question: string;
  /**
   * The votes are starting counts, stored as baseVotes.
   */
  answers: [text: string, votes: number][];
  isMultiple?: boolean;
  /**
   * Counted from the time of seeding, not from the post: 84 closes in three and a half days, while
   * -40 closed forty hours ago. The post of a closed poll has to be older than that, as the 190
   * hours of 'post-poll-closed' are.
   */
  closesInHours: number;
};

type PostSeed = {
  by: string;
  /**
   * Left out, the record gets an empty string. 'post-title' uses this and is written as a plain
   * object, since the helper below demands a text.
   */
  text?: string;
  title?: string;
  /** Hours ago. */
  ago: number;
  /**
   * Without a community the post goes to 'community-morning'; with isOwn this field is ignored.
   */
  community?: string;
  /** On the author's own timeline. */
  isOwn?: boolean;
  /** Picture paths. */
  pictures?: string[];
  /**
   * The name also decides which folder the still picture comes from.
   */
  video?: 'wide.mp4' | 'tall.mp4';
  poll?: Poll;
  /**
   * Adds a child of type 'file' with empty data, and no file record.
   */
  hasFile?: boolean;
  /**
   * A user id, not a name. The text must contain @ followed by exactly that person's display name,
   * because its position is searched for; if it is missing, the index becomes -1. Renaming a
   * person therefore means changing such texts too.
   */
  mentions?: string;
  /**
   * The edit is placed half an hour after creation, so the post should be older than that: 34
   * hours gives an edit 33.5 hours ago.
   */
  isEdited?: boolean;
  /**
   * Leaves publishedAt undefined. The waiting seeds cover both sides: 'member-established'
   * moderates 'community-strong', but is an ordinary author in 'community-money'.
   */
  waits?: boolean;
  /**
   * Takes the creation time from the lesson, so `ago` has no effect, and marks the metadata as
   * 'daily_session'. An id that is not among the lessons makes add throw.
   */
  lessonId?: string;
  /**
   * Starting counts, stored as baseReactions on the parent post; children get none.
   */
  reactions?: Record<string, number>;
};

const mind = 'community-mind';
const nora = 'member-established';

/**
 * Line breaks and blank lines between the backticks belong to the text. The lines stay at the
 * margin because any indentation would become part of the post.
 */
const longText = `It took me a while to write this, so please bring some tea.

Two years ago I ran a shop with eleven lamps in the window, and every one of them was on credit. I opened at eight and closed at eight, and in between I told people that business was wonderful.

It was not wonderful.

One morning in November I stood in the bakery next door, and my card did not work.
Emil, who had sold me the same roll for nine years, put it into my hand and said: "Pay me when the lamps are paid."

I went back, sat down between the lamps, and wrote a list.
What I owed. To whom. Since when.
It filled one page. I had expected a book.

Then I did three things.

I rang the first name on the list before nine o’clock, while I was still brave.
I sold four lamps for what I had paid for them, and kept the light of the other seven.
And I began to close on Mondays, because I had never earned anything on Mondays except a headache.

It took fourteen months.
There was no trick, and no miracle. There was a page on the fridge with fewer lines on it every month.

Last week I crossed out the last one.
I bought eleven rolls, and paid.

If you are standing in front of your own page today: it is one page.
It only feels like a book in the dark.`;

/**
 * The options are spread last and would win over the first three arguments.
 */
const post = (by: string, ago: number, text: string, more: Partial<PostSeed> = {}): PostSeed => ({
  by,
  ago,
  text,
  ...more,
});

/** The newsfeed from the top. */
const feed: Record<string, PostSeed> = {
  'post-plain': post(
    'user-jonas',
    0.4,
    'Good morning from the slow train. Everybody is asleep except for me and a man with a very small dog. I have decided to arrive rested.',
    { community: mind, reactions: { like: 12 } },
  ),
  'post-thread': post(
    'user-ana',
    2.2,
    'What did you stop doing this year? Not the big things. I mean the small ones that nobody applauded.',
    { community: mind, reactions: { like: 38, love: 9 } },
  ),
  'post-today': post(
    'user-brand',
    0,
    'Today’s session is open: Small Steps, Long Roads. Which step is so small that you cannot fail?',
    {
      community: mind,
      lessonId: 'lesson-small-steps',
      reactions: { like: 64, love: 11 },
    },
  ),
  'post-poll-open': post(
    'author-maya',
    12.5,
    'When do you think best? I am planning the next course around you, so be honest.',
    {
      community: mind,
      poll: {
        question: 'When do you think best?',
        answers: [
          ['Before breakfast', 14],
          ['Late morning', 12],
          ['In the afternoon', 4],
          ['When the house is asleep', 11],
        ],
        closesInHours: 84,
      },
      reactions: { like: 19 },
    },
  ),
  'post-five': post(
    'user-11',
    15,
    'Five corners of my desk, photographed before I tidy it. Guess which one the work happens in.',
    {
      community: mind,
      pictures: [
        'covers/desk-1.png',
        'wide/desk-2.png',
        'covers/desk-3.png',
        'tall/desk-4.png',
        'covers/desk-5.png',
      ],
      reactions: { like: 23 },
    },
  ),
  'post-one': post('user-17', 18, 'One window, one hour, no phone.', {
    community: mind,
    pictures: ['wide/one-window.png'],
    reactions: { like: 41, love: 7 },
  }),
  'post-own-three': post(
    nora,
    21,
    'Before work, at lunch, and the long way home. I did not plan the third one.',
    {
      title: 'Three walks',
      pictures: ['wide/walk-1.png', 'tall/walk-2.png', 'covers-physical/walk-3.png'],
      reactions: { like: 16, love: 4 },
    },
  ),
  'post-own': post(nora, 25, 'Note to self: the meeting ended at five, and so may I.', {
    reactions: { like: 11 },
  }),
  'post-long': post('user-16', 28, longText, { reactions: { like: 148, love: 62 } }),
  'post-title': {
    by: 'user-10',
    ago: 31,
    title: 'Only a headline, because the coffee is ready',
    reactions: { like: 8 },
  },
  'post-edited': post(
    'user-05',
    34,
    'Second try: I practised the cello for ten minutes, and the neighbour clapped. (The first version said "knocked".)',
    {
      isEdited: true,
      reactions: { like: 33 },
    },
  ),
  'post-mention': post(
    'user-15',
    37,
    'Thank you @Maya Lindenvik for the long exhale. I used it at four in the morning, between two beds, and it held.',
    {
      mentions: 'author-maya',
      reactions: { like: 27, love: 15 },
    },
  ),
  'post-link': post('user-18', 41, 'Worth ten minutes of your morning: https://example.org/morning-pages', {
    reactions: { like: 14 },
  }),
  'post-video-1': post('user-07', 46, 'Rain on the roof, and nothing to do. Sound on.', {
    video: 'tall.mp4',
    reactions: { like: 29 },
  }),
  'post-video-2': post('user-01', 51, 'Harbour at six. She floats!', {
    video: 'wide.mp4',
    reactions: { like: 52, fire: 8 },
  }),
  'post-poll-many': post('user-jonas', 56, 'Which habits stayed? Tick everything that survived February.', {
    poll: {
      question: 'Which habits stayed?',
      answers: [
        ['Getting up earlier', 31],
        ['Writing things down', 44],
        ['Walking after lunch', 52],
        ['None, but I am cheerful', 27],
      ],
      isMultiple: true,
      closesInHours: 240,
    },
    reactions: { like: 12 },
  }),
  'post-poll-closed': post('user-04', 190, 'Tea or coffee? The bakery has to know by Friday.', {
    poll: {
      question: 'Tea or coffee?',
      answers: [
        ['Tea', 88],
        ['Coffee', 131],
      ],
      closesInHours: -40,
    },
  }),
  'post-flagged': post(
    'user-flagged',
    62,
    'Buy my list of 4,000 warm contacts and never be lonely in business again!!!',
  ),
  'post-brand': post(
    'user-brand',
    70,
    'News from the team: sessions can now stop by themselves when you fall asleep. We tested it thoroughly, mostly on Thursdays after lunch.',
    { reactions: { like: 203, love: 48 } },
  ),
  'post-more-1': post(
    'user-06',
    75,
    'Ran past my old school. It has become smaller, or I have become slower.',
    { reactions: { like: 18 } },
  ),
  'post-more-2': post(
    'user-09',
    80,
    'A pupil asked whether adults get marks, too. I said: yes, but we give them to ourselves, and we are too strict.',
    {
      reactions: { like: 77, love: 21 },
    },
  ),
  'post-more-3': post('user-14', 86, 'This table took four months. Three of them were thinking.', {
    pictures: ['wide/table.png'],
    reactions: { like: 45 },
  }),
  'post-more-4': post('user-13', 92, 'Counted my yeses today: eleven. Counted how many I meant: four.', {
    reactions: { like: 36 },
  }),
  'post-more-5': post(
    'user-02',
    99,
    'Seven minutes of silence in the car before I went in. Best meeting of the day.',
    { reactions: { like: 58 } },
  ),
  'post-more-6': post(
    'user-12',
    105,
    'First interview in twenty-two years tomorrow. I have ironed the shirt and the fright.',
    {
      reactions: { like: 61, love: 19 },
    },
  ),
  'post-more-7': post(
    'user-08',
    112,
    'Retired people have no weekends, only more Tuesdays. I recommend them.',
    { reactions: { like: 24 } },
  ),
  'post-more-8': post('user-03', 120, 'Public announcement: lower your shoulders. Thank you.', {
    reactions: { like: 95, fire: 6 },
  }),
  'post-more-9': post(
    'user-ana',
    128,
    'Sold a book to somebody who came in out of the rain. He came back today, in sunshine, for the second volume.',
    {
      reactions: { like: 83, love: 34 },
    },
  ),
  // A kind of post that the network does not show.
  'post-file': post('user-16', 130, 'See the attachment', { hasFile: true }),
};

/** Posts that wait for a moderator. */
const waiting: Record<string, PostSeed> = {
  'post-wait-picture': post('user-06', 5, 'My new shoes, before they meet the mud.', {
    community: 'community-strong',
    pictures: ['covers-physical/new-shoes.png'],
    waits: true,
  }),
  'post-wait-mention': post('user-03', 9, 'Running with @Kofi Lanterby on Saturday, slowly. Who joins us?', {
    community: 'community-strong',
    mentions: 'user-06',
    waits: true,
  }),
  'post-wait-nora': post(
    nora,
    7,
    'A question on fees: what do you pay each year for a simple fund, and how did you find out?',
    {
      community: 'community-money',
      waits: true,
    },
  ),
  'post-wait-ana': post(
    'user-ana',
    11,
    'My first budget has four lines and one coffee stain. Would you add a fifth?',
    {
      community: 'community-money',
      waits: true,
    },
  ),
};

/** In communities that nobody of the demo members has joined. */
const elsewhere: Record<string, PostSeed> = {
  'post-focus-1': post('user-14', 20, 'Ninety minutes, one drawer, no phone. The drawer closes now.', {
    community: 'community-focus',
  }),
  'post-focus-2': post('user-11', 44, 'What is on your "not today" list?', {
    community: 'community-focus',
    reactions: { like: 7 },
  }),
  'post-walkers-1': post('user-06', 27, 'Fog until the bridge, then gold.', {
    community: 'community-walkers',
    pictures: ['wide/fog-bridge.png'],
    reactions: { like: 19 },
  }),
  'post-walkers-2': post('user-08', 66, 'Met the postwoman twice. We are a team now.', {
    community: 'community-walkers',
  }),
  'post-table-1': post('user-04', 30, 'Yesterday’s bread, an onion, broth. Four people, no leftovers.', {
    community: 'community-table',
    pictures: ['covers/bread-soup.png'],
    reactions: { like: 26 },
  }),
  'post-careers-1': post(
    'user-12',
    52,
    'They asked where I see myself in ten years. I said: at a window, with less email.',
    {
      community: 'community-careers',
      reactions: { like: 31 },
    },
  ),
  'post-peer-1': post(
    'user-05',
    60,
    'Day three. I have listened twice and told nobody. Now I have told you.',
    { community: 'community-peer-1' },
  ),
  'post-peer-3': post(
    'user-03',
    73,
    'A chair that I would buy again: the one you stand up from every hour.',
    { community: 'community-peer-3' },
  ),
};

/**
 * isOwn stands after the options, so none of them can switch it off. Such a post targets its
 * author instead of a community.
 */
const own = (by: string, ago: number, text: string, more: Partial<PostSeed> = {}) =>
  post(by, ago, text, { ...more, isOwn: true });

/** On their authors' own timelines, older than everything in the newsfeed. */
const timelines: Record<string, PostSeed> = {
  'post-ana-1': own('user-ana', 30, 'New in the window: books that end well. There are eleven of them.', {
    pictures: ['wide/book-window.png', 'covers/book-stack.png'],
    reactions: { like: 14, love: 6 },
  }),
  'post-ana-2': own('user-ana', 96, 'The shop at closing time. Nobody says a word, and everybody means it.', {
    video: 'wide.mp4',
    reactions: { like: 21 },
  }),
  'post-ana-3': own(
    'user-ana',
    170,
    'Budget, page one: tea, rent, tea. I will look for the pattern tomorrow.',
    { reactions: { like: 9 } },
  ),
  'post-aiko-1': own('user-aiko', 52, 'Autumn, from the train.', {
    pictures: ['wide/train-1.png', 'tall/train-2.png', 'covers/train-3.png'],
    reactions: { like: 12 },
  }),
  'post-aiko-2': own('user-aiko', 140, 'Fourteen seconds of a pond. That was the whole holiday.', {
    video: 'tall.mp4',
    reactions: { like: 8 },
  }),
  'post-aiko-3': own(
    'user-aiko',
    260,
    'Once a season, as promised: I am well, I read a lot, the cat is fat.',
    {
      reactions: { like: 17, love: 5 },
    },
  ),
  'post-kofi-1': own('user-06', 18, 'Last place, best view. Nobody was behind me to block it.', {
    pictures: ['covers-physical/finish-line.png'],
    reactions: { like: 19 },
  }),
  'post-kofi-2': own('user-06', 77, 'My running style, for science.', {
    video: 'tall.mp4',
    reactions: { like: 13, fire: 4 },
  }),
  'post-kofi-3': own('user-06', 150, 'For everybody who asked for the plan: https://example.org/slow-runs', {
    reactions: { like: 7 },
  }),
  'post-maya-1': own('author-maya', 40, 'Breathe out first. The rest is only waiting for its turn.', {
    pictures: ['wide/lake-morning.png'],
    reactions: { like: 22, love: 3 },
  }),
  'post-maya-2': own(
    'author-maya',
    200,
    'A question that I ask every course on its last day: what will you do on Wednesday?',
    { reactions: { like: 16 } },
  ),
  'post-nora-1': own(nora, 61, 'The choir sang in the stairwell tonight, because the hall was locked.', {
    pictures: ['tall/stairwell.png'],
    reactions: { like: 10 },
  }),
  'post-nora-2': own(nora, 185, 'Found an old list of mine: "Leave at five." Dated four years ago.', {
    reactions: { like: 15 },
  }),
};

/** Announcements of past sessions end the newsfeed. */
function announcements(lessons: Record<string, LessonDocument>): Record<string, PostSeed> {
  // Newest session first, which becomes the order in the newsfeed. Today's lesson is left out
  // because 'post-today' already announces it with a text of its own.
  const old = Object.entries(lessons)
    .filter(([key, { rozadPostId }]) => rozadPostId && key !== 'lesson-small-steps')
    .sort(([, a], [, b]) => b.publishedAt - a.publishedAt);
  // The post id comes from the lesson itself. The 0 for `ago` is a filler, since lessonId decides
  // the creation time.
  return Object.fromEntries(
    old.map(([lessonId, { title, rozadPostId, poll }]) => {
      // The cast only satisfies the compiler: a lesson that has a rozadPostId but no poll would
      // throw here.
      const { question } = poll as { question: string };
      const text = `The session of the day: ${title}. ${question}`;
      return [
        rozadPostId as string,
        post('user-brand', 0, text, { community: mind, lessonId, reactions: { like: 40 } }),
      ];
    }),
  );
}

const hour = 3600_000;

export function socialPosts(days: Days, lessons: Record<string, LessonDocument>) {
  const posts: Record<string, PostRecord> = {};
  const files: Record<string, FileRecord> = {};
  const polls: Record<string, PollRecord> = {};

  // Writes one seed with its attachments into the three maps. `rank` is the place in the newsfeed
  // counted from 0; without it the post is published when it was created. An id that occurs twice
  // would overwrite the earlier post.
  function add(postId: string, seed: PostSeed, rank?: number) {
    const { by, text, title, community = 'community-morning', lessonId, reactions, mentions } = seed;
    // A session is announced five minutes after its lesson appears, but never later than a minute
    // ago. A lesson published ten minutes ago gives a post that is five minutes old; for one
    // published two minutes ago the sum would lie three minutes ahead, so the limit applies. Other
    // posts go back by their hours: 0.4 is 24 minutes, and rounding keeps whole milliseconds.
    const createdAt = lessonId
      ? Math.min(lessons[lessonId].publishedAt + 5 * 60_000, days.now - 60_000)
      : Math.round(days.now - seed.ago * hour);
    // Shared by the post and its children, so a child has the same author and target as its
    // parent. The parent replaces children and metadata with its own further down.
    const common = {
      postedUserId: by,
      targetType: seed.isOwn ? 'user' : 'community',
      targetId: seed.isOwn ? by : community,
      children: [],
      tags: [],
      metadata: {},
    } as const;
    // Filled by child in the order of the calls below: pictures, video, file, poll. The parent
    // takes over this same array.
    const children: string[] = [];
    // Writes an attachment as a post of its own and returns its id, which the poll needs. Children
    // have a parentPostId and no publishedAt, reactions or edit time.
    const child = (dataType: PostRecord['dataType'], data: PostData) => {
      // Numbered from 1, so the pictures of 'post-five' are 'post-five-1' to 'post-five-5'. These
      // ids share the map with ordinary posts: a new seed called 'post-video' with a video would
      // claim 'post-video-1', which the feed already uses.
      const id = `${postId}-${children.length + 1}`;
      // The length is read before the id is pushed, so the first child is one millisecond younger
      // than the parent and the second two. Sorting by time keeps the attachments in order.
      posts[id] = {
        ...common,
        parentPostId: postId,
        dataType,
        data,
        createdAt: createdAt + children.length + 1,
      };
      children.push(id);
      return id;
    };
    // Registers the file and hands its key back, so a call can stand where an id is needed. The
    // author of the post owns the file.
    const picture = (picturePath: string, key: string) => {
      // Takes the second segment, so a path needs exactly one folder: 'wide/desk-2.png' gives
      // 'desk-2.png'.
      const name = picturePath.split('/')[1];
      files[key] = { userId: by, kind: 'image', name, mime: 'image/png', picturePath };
      return key;
    };

    // File numbers follow the list and match the child numbers, because pictures are added first.
    seed.pictures?.forEach((path, index) =>
      child('image', { fileId: picture(path, `file-${postId}-${index + 1}`) }),
    );
    if (seed.video) {
      const original = `file-${postId}-video`;
      // The still has the post's name, not the video's: 'post-video-1' with 'tall.mp4' uses
      // 'tall/post-video-1.png'. Several posts can share a video and still need a picture each. It
      // is registered before the video, since its key goes into both the video file and the child.
      const still = picture(
        `${seed.video === 'tall.mp4' ? 'tall' : 'wide'}/${postId}.png`,
        `file-${postId}-still`,
      );
      // The only file here with a mediaName instead of a picturePath.
      files[original] = {
        userId: by,
        kind: 'video',
        name: seed.video,
        mime: 'video/mp4',
        mediaName: seed.video,
        thumbnailFileId: still,
      };
      // videoFileId is an object keyed by quality, and the seed supplies just 'original'.
      child('video', { thumbnailFileId: still, videoFileId: { original } });
    }
    if (seed.hasFile) child('file', {});
    if (seed.poll) {
      const { question, answers, isMultiple, closesInHours } = seed.poll;
      // Only the first 'post' is replaced, so 'post-poll-open' gets the poll 'poll-poll-open' with
      // answers from 'poll-poll-open-answer-1' on. Votes that refer to an answer depend on its
      // place in the list.
      const pollId = postId.replace('post', 'poll');
      // The child is created while this object is being built. The poll and its child therefore
      // know each other, and the poll's postId is that of the child, 'post-poll-open-1', not of
      // the post that carries the text.
      polls[pollId] = {
        userId: by,
        question,
        answerType: isMultiple ? 'multiple' : 'single',
        answers: answers.map(([data, baseVotes], index) => ({
          id: `${pollId}-answer-${index + 1}`,
          data,
          baseVotes,
        })),
        closesAt: days.now + closesInHours * hour,
        postId: child('poll', { pollId }),
      };
    }

    // Empty for a person without a display name, in which case the mention is left out of the
    // metadata.
    const name = mentions && nameOf(mentions);
    // A mention covers the @ as well, hence the added 1: in 'post-mention' it begins at index 10
    // and is 15 characters long for a name of 14. For publishedAt, waiting comes before everything
    // else, and `rank` is compared with undefined because the first post has rank 0, which a plain
    // truth test would take for missing.
    posts[postId] = {
      ...common,
      dataType: 'text',
      data: { title, text: text ?? '' },
      children,
      metadata: {
        ...(mentions &&
          name && {
            mentioned: [
              {
                type: 'user',
                index: (text ?? '').indexOf(`@${name}`),
                length: name.length + 1,
                userId: mentions,
                displayName: name,
              },
            ],
          }),
        ...(lessonId && { type: 'daily_session' as const, lessonId }),
      },
      // The order of the list is kept, whatever time of day it is.
      publishedAt: seed.waits ? undefined : rank === undefined ? createdAt : days.now - (rank + 1) * 60_000,
      createdAt,
      editedAt: seed.isEdited ? createdAt + hour / 2 : undefined,
      baseReactions: reactions,
    };
  }

  // The announcements come after the feed, so they continue its ranks. One that used an id of the
  // feed would replace that seed but keep its place.
  const ranked = { ...feed, ...announcements(lessons) };
  // Each place is one minute: 'post-plain' counts as published one minute ago and 'post-thread'
  // two, though they were created 24 minutes and 2.2 hours ago. Position alone decides, so
  // 'post-poll-closed' with its 190 hours can stand between posts of 56 and 62. The 29 feed
  // entries fill 29 minutes, and the first announcement follows at 30.
  Object.entries(ranked).forEach(([postId, seed], rank) => add(postId, seed, rank));
  // No rank is passed, so `ago` decides the publishing time of those that do not wait. The
  // youngest of them is 18 hours old, which puts them behind the ranked posts as long as there are
  // fewer than 1,080 of those. The order of these three lists matters only if they shared an id.
  for (const [postId, seed] of Object.entries({ ...waiting, ...elsewhere, ...timelines })) add(postId, seed);
  return { posts, files, polls };
}
