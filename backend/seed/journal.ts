/*
 * Builds a member's journal and reflection answers as records keyed by day. Offsets from today
 * become keys through `day`, dates of last year through `yearAgo`, and both end in `journalDay`,
 * so the keys have one format. The texts are picked from the lists by position and not at random,
 * which gives the same entry for the same number on every run. `noraJournal` mixes complete,
 * partial and empty days; `noraReflections` adds the answers to numbered questions and the list of
 * those assigned.
 */
import type { Fields } from '../store';
import { journalDay } from '../world/days';

import type { Days } from './days';
import { reflectionKey } from './questions';

/**
 * `three` walks this list in steps of three and wraps at its length. The 27 lines make nine
 * different groups, so number 10 gets the same lines as number 1. Adding or removing a line
 * changes where the wrap falls.
 */
const thankful = [
  'The bus driver who waited',
  'Warm bread before anybody else was up',
  'My sister’s voice message, all four minutes of it',
  'Sun on the kitchen table',
  'A meeting that ended early',
  'Jonas, for asking twice',
  'The smell of rain on the way home',
  'Ten minutes with the window open',
  'Dad remembering the joke about the goose',
  'A seat beside the window',
  'The neighbour’s tomatoes',
  'That I slept through the night',
  'Somebody returned my umbrella',
  'The quiet in the library',
  'Soup that was better on the second day',
  'My old running shoes',
  'Mira’s drawing of a very long dog',
  'Fresh sheets',
  'An honest answer in the team meeting',
  'The first tram, half empty',
  'Blackbirds at six',
  'That the heating works again',
  'A stranger who hummed in the lift',
  'Time to finish my tea while it was hot',
  'Clean windows, finally',
  'Ana, for the book',
  'The long way home',
];
/**
 * As long as `thankful`, so that the lists wrap together in `whole`.
 */
const todo = [
  'Call the dentist',
  'Write the first page, badly',
  'Walk after lunch',
  'Say no to the Thursday meeting',
  'Water the lemon tree',
  'Send Dad the photographs',
  'Move the savings on pay day',
  'Ten minutes of nothing',
  'Cook for two days',
  'Answer Ana',
  'Mend the bicycle light',
  'Finish the offer for the choir',
  'Put the phone in the hall at nine',
  'Ask Jonas about Saturday',
  'Cancel the magazine',
  'Read twenty pages',
  'Stretch before bed',
  'Buy stamps, write the card',
  'Clear the chair that is a wardrobe',
  'Listen to the session on the tram',
  'Book the train to the coast',
  'Talk to Edith about the price',
  'Leave at five',
  'Bake something with the old apples',
  'Ask for help with the form',
  'Light instead of screens in the morning',
  'Go to bed before I am tired',
];
const learned = [
  'I think better when I have eaten',
  'Silence is not an accusation',
  'Most emails can wait until ten',
  'You can fold a fitted sheet, but why',
  'I say sorry when I mean thank you',
  'Lemons need less water than love',
  'A short no saves a long evening',
  'People like being asked',
  'The second coffee is never as good',
  'My shoulders know before I do',
  'Dad was afraid of the phone, too',
  'Half the list was not mine',
  'Walking slowly is still walking',
  'Money talk gets easier with tea',
  'I am not late, I am here',
  'Old maps put the east on top',
  'Praise works better with a date on it',
  'Nobody noticed the mistake but me',
  'It takes twenty minutes to like a cold lake',
  'I can leave a party at ten',
  'Bread needs patience, not strength',
  'Writing it down makes it smaller',
  'The shortcut is longer in the rain',
  'Asking costs nothing on Tuesdays',
  'I like mornings when I do not argue with them',
  'An unfinished day is still a day',
  'Blackbirds start before the sun does',
];
/**
 * Fifteen texts for the fifteen complete days in `noraJournal`: the numbers 1 to 15 reach each
 * text once, with 15 wrapping to the first.
 */
const minds = [
  'The offer for the choir is nearly right. Plain words, one price. I keep wanting to add a paragraph that explains me.',
  'I was short with Jonas on the phone, and I know why. Tomorrow I will tell him that it was the day, not him.',
  'A good tiredness tonight. The hill was not easier than last week, but I did not count the bends.',
  'Thinking about the coast. Dad says that he is too old for the lighthouse steps. I do not believe him.',
  'I heard myself say "let me think about it" today, and the roof stayed on.',
  'There is a drawer full of cables in this flat, and I suspect that it is a picture of my head.',
  'Slept badly, was kind anyway. I would like to remember that this is possible.',
  'If I had Fridays off, I would paint the hall. Perhaps I will paint the hall without having Fridays off.',
  'Money was quiet this month. It is strange how loud it used to be.',
  'Mira asked why grown-ups say "we will see" when they have already seen.',
  'Nothing special, and that was special.',
  'I would like to be somebody who writes letters. I bought stamps. It begins with stamps.',
  'The lemon tree has a flower. I told three people.',
  'Long day. The best of it was the walk between two parts of it.',
  'I keep comparing my week with other people’s Saturdays.',
];

/**
 * Past days have a negative offset; 0 is today.
 */
const day = (days: Days, offset: number) => journalDay(days.day(offset));

/**
 * Question, then line, then the text. A `null` stands for a line that was opened but holds no
 * answer, which differs from a line that is absent.
 */
type Answers = Record<string, Record<string, { data: string | null }>>;

const three = (key: string, list: string[], from: number, count = 3): Answers => ({
  [key]: Object.fromEntries(
    Array.from({ length: count }, (_, line) => [
      `${key}-${line + 1}`,
      { data: list[(from * 3 + line) % list.length] },
    ]),
  ),
});

/**
 * One number moves all four questions on together, so neighbouring numbers share no text.
 */
const whole = (number: number): Answers => ({
  ...three('journal-thankful', thankful, number),
  ...three('journal-todo', todo, number),
  ...three('journal-learned', learned, number),
  'journal-mind': { 'journal-mind-1': { data: minds[number % minds.length] } },
});

/** The same date a year ago and the days around it. */
const lastYear = (line: string, mind: string): Answers => ({
  'journal-thankful': {
    'journal-thankful-1': { data: line },
    'journal-thankful-2': { data: 'New beginnings with old friends' },
    'journal-thankful-3': { data: 'Coffee, twice' },
  },
  ...three('journal-todo', todo, 5),
  ...three('journal-learned', learned, 7),
  'journal-mind': { 'journal-mind-1': { data: mind } },
});

/**
 * The calendar does the work here, not a count of 365 days, so leap years need no special case.
 */
function yearAgo(days: Days, shift: number) {
  const date = new Date(days.now);
  // `Date` carries a day outside the month over: shift -1 on the first of March gives the last day
  // of February, and 29 February lands on 1 March in a year without it. Noon keeps the time well
  // clear of midnight, so an hour of summer time cannot turn it into another date.
  const before = new Date(date.getFullYear() - 1, date.getMonth(), date.getDate() + shift, 12);
  return journalDay(days.dayOfTime(before.getTime()));
}

export function noraJournal(days: Days): Record<string, Answers> {
  // Days ago with all four questions answered. 2, 6 and 9 are left out because they have their own
  // entries below, which would replace a complete one under the same key. Day 3 has no entry at
  // all, and after day 14 the days become sparse.
  const full = [1, 4, 5, 7, 8, 10, 11, 12, 13, 14, 25, 28, 31, 34, 37];
  return {
    [day(days, 0)]: three('journal-thankful', thankful, 0, 2),
    ...Object.fromEntries(full.map((ago, index) => [day(days, -ago), whole(index + 1)])),
    [day(days, -2)]: { ...three('journal-thankful', thankful, 6), ...three('journal-todo', todo, 6, 1) },
    [day(days, -6)]: { ...three('journal-learned', learned, 3, 2) },
    // Opened, and left without a word.
    [day(days, -9)]: { 'journal-mind': { 'journal-mind-1': { data: null } } },
    [yearAgo(days, -1)]: lastYear(
      'The keys to the new flat',
      'Boxes everywhere. I sat on one of them and ate noodles, and it was the best dinner of the month.',
    ),
    [yearAgo(days, 0)]: lastYear(
      'The first morning here, with light from two sides',
      'A year from now I would like to know the names of my neighbours. And to have fewer boxes.',
    ),
    [yearAgo(days, 1)]: lastYear(
      'The woman downstairs, who brought salt and bread',
      'Her name is Edith. That is one.',
    ),
  };
}

/** By the number of the reflection, which is also its age in days plus one. */
const answers: Record<number, string> = {
  2: 'To stop at six and mean it. I have promised it so often that it has grown a beard.',
  8: 'Repeat: walking after lunch. Forgive: the winter in which I did not.',
  9: 'The lemon tree, my Italian, and my brother.',
  10: 'A woman on the night train gave me half her blanket, and never said a word about it.',
  11: 'On the bench behind the library, where the telephone does not work.',
  12: 'My Thursday evenings. They are small, but they are mine.',
};

/**
 * Day keys and `assignedReflections` lie side by side in one record, so code that walks the keys
 * has to tell them apart. Fourteen reflections are assigned and six of them have an answer; number
 * 1, the one for today, is still open.
 */
export function noraReflections(days: Days): Record<string, Fields> {
  return {
    ...Object.fromEntries(
      Object.entries(answers).map(([number, data]) => {
        // `Object.entries` hands the number over as a string, hence the conversion.
        const key = reflectionKey(Number(number));
        // Number 1 belongs to today, so number 8 gives offset -7, a week ago.
        return [day(days, 1 - Number(number)), { [key]: { [`${key}-response-1`]: { data } } }];
      }),
    ),
    assignedReflections: { data: Array.from({ length: 14 }, (_, index) => reflectionKey(index + 1)) },
  };
}
