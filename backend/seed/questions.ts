/*
 * Builds the question records: four fixed journal questions and a dated series of reflections. The
 * reflections get their key, day, sort position and feed flag from their place in the table, so a
 * new quote at the top moves all the others back by one day. Both kinds count sortIndex from 0 and
 * are told apart by their type.
 */
import type { QuestionRecord } from '../records';

import type { Days } from './days';

const lines = (key: string, placeholders: [string, string, string]): QuestionRecord['responses'] =>
  placeholders.map((placeholder, index) => ({
    key: `${key}-${index + 1}`,
    type: 'numberedText',
    placeholder,
  }));

/** The same four every day. */
const journal: Record<string, QuestionRecord> = {
  'journal-thankful': {
    type: 'journal',
    sortIndex: 0,
    text: 'What are you thankful for today?',
    extraData: { quoteText: '' },
    responses: lines('journal-thankful', ['Somebody', 'Something', 'A small thing']),
  },
  'journal-todo': {
    type: 'journal',
    sortIndex: 1,
    text: 'What would make today a good day?',
    extraData: { quoteText: '' },
    responses: lines('journal-todo', ['First of all', 'And then', 'If there is time']),
  },
  'journal-learned': {
    type: 'journal',
    sortIndex: 2,
    text: 'What did you learn?',
    extraData: { quoteText: '' },
    responses: lines('journal-learned', ['About yourself', 'From somebody', 'By mistake']),
  },
  'journal-mind': {
    type: 'journal',
    sortIndex: 3,
    text: 'What else is on your mind?',
    extraData: { quoteText: '' },
    responses: [{ key: 'journal-mind-1', type: 'freeText', placeholder: 'Start writing...' }],
  },
};

/**
 * The author may be undefined, but has to be written out, because the prompt and the number of
 * replies follow it by position. The replies range from 0 to 12,400, so that short and long
 * numbers both occur.
 */
type Reflection = [quote: string, author: string | undefined, prompt: string, replies: number];

/** Number 01 belongs to today, 02 to yesterday, and so on. */
const reflections: Reflection[] = [
  [
    'You do not have to see the whole road. You only have to see the next lamp.',
    'Odalys Renmark',
    'What is the next lamp on your road?',
    47,
  ],
  [
    'A promise to yourself is the only one that nobody reminds you of.',
    'Ivo Castelmoor',
    'Which promise to yourself would you like to keep this week?',
    212,
  ],
  [
    'We spend the first half of our lives collecting other people’s opinions of us, and the second half carrying them back to their owners, one by one, apologising for the delay, and finding that most of them had long since forgotten what they lent us and why.',
    'Mirabel Odunvale',
    'Whose opinion could you carry back today?',
    1310,
  ],
  [
    'Begin where the broom is.',
    'Henrik Solbakkar',
    'What is the nearest thing that you could put in order?',
    0,
  ],
  [
    'Nobody has ever been argued into feeling loved.',
    'Tamsin Ashgrave',
    'Whom could you show, instead of tell, that they matter to you?',
    12_400,
  ],
  ['The tide does not apologise for leaving.', 'Rafiq Delormand', 'What are you allowed to let go of?', 386],
  [
    'Courage is mostly turning up with wet shoes.',
    'Yuna Hartsvale',
    'Where did you turn up, although you did not feel like it?',
    158,
  ],
  [
    'What you repeat, you become. What you forgive, you outgrow.',
    undefined,
    'What would you like to repeat, and what to forgive?',
    94,
  ],
  [
    'A garden is a long conversation with patience.',
    undefined,
    'What in your life needs more time than you give it?',
    275,
  ],
  [
    'There is no such thing as a small kindness to the person who needed it.',
    'Cosmo Bellwyther',
    'Which small kindness do you still remember?',
    640,
  ],
  [
    'Rest is a place. Visit often, and bring nothing.',
    'Greer Nystrand',
    'Where do you rest without trying?',
    121,
  ],
  [
    'Every no is a fence around something that you love.',
    'Mirabel Odunvale',
    'What are you protecting with your next no?',
    503,
  ],
  ['Ask the question that makes the room quiet.', 'Ivo Castelmoor', 'Which question are you avoiding?', 77],
  [
    'The view is not at the top. It is wherever you turn around.',
    'Odalys Renmark',
    'Turn around for a moment: what can you see from here?',
    189,
  ],
];

/**
 * Two digits keep the keys in numeric order when sorted as text, up to 99. Exported so that other
 * seeds can refer to a reflection without spelling out its key.
 */
export const reflectionKey = (number: number) => `reflection-${String(number).padStart(2, '0')}`;

/**
 * Journal questions carry no day, since they are the same each time. Each reflection belongs to
 * one day: with 14 in the table, the last one lies 13 days back, and no entry is made for earlier
 * or later days.
 */
export const questionRecords = (days: Days): Record<string, QuestionRecord> => ({
  ...journal,
  ...Object.fromEntries(
    reflections.map(([quoteText, quoteAuthor, text, replyCount], index): [string, QuestionRecord] => {
      // The key counts from 1, the index from 0. The third quote is 'reflection-03' with sortIndex
      // 2, dated two days ago, and is the last to be in the feed, as index 3 fails the test below.
      const key = reflectionKey(index + 1);
      return [
        key,
        {
          type: 'reflection',
          sortIndex: index,
          text,
          extraData: { quoteText, quoteAuthor },
          responses: [{ key: `${key}-response-1`, type: 'freeText', placeholder: 'Write what comes first' }],
          day: days.day(-index),
          inFeed: index < 3,
          replyCount,
        },
      ];
    }),
  ),
});
