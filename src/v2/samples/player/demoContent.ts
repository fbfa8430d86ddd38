/** What the player shows of a card that has no lesson behind it. */
import type { PollSummary, SeedComment } from '@/v2/lib/sessionCards';

/**
 * The order is the order of playing, and the length sets the rest: 14 lines of 6 seconds make a
 * duration of 84 seconds. The demo starts at index 2, so at least three lines must remain.
 */
export const DEFAULT_TRANSCRIPT = [
  'Take a breath before you begin.',
  'There is nothing to catch up with here.',
  'Think of one thing that went well this week.',
  'It may be small. Small is where things start.',
  'What did you do that made it possible?',
  'Most of us forget to ask that question.',
  'We remember what broke, and call it honesty.',
  'But what works deserves a closer look.',
  'Because what works can be done again.',
  'So name it, in one plain sentence.',
  'Then find a place for it tomorrow.',
  'Ten minutes are enough.',
  'Put it where you will trip over it.',
  'And let the rest of the day come as it likes.',
] as const;

/**
 * Real time per line, apart from the 6 seconds that a line counts for in the published position.
 * One pass through 14 lines takes 33.6 seconds.
 */
export const TRANSCRIPT_LINE_INTERVAL_MS = 2400;

/**
 * Shown when a card's poll has no options. The shares add up to 100.
 */
export const DEFAULT_PLAYER_POLL: PollSummary = {
  q: 'When do you find time for yourself?',
  total: 1200,
  opts: [
    { label: 'Early, before everybody else', sharePct: 54 },
    { label: 'Late, when the house is quiet', sharePct: 33 },
    { label: 'I am still looking for it', sharePct: 13 },
  ],
};

/**
 * Shown when a card has no comments of its own.
 */
export const DEFAULT_PLAYER_COMMENTS: SeedComment[] = [
  {
    name: 'Mirela T.',
    time: '2h',
    text: 'I wrote my sentence on the kettle.',
    likes: 24,
    color: '#E2725B',
  },
  {
    name: 'Jonas V.',
    time: '5h',
    text: 'The part about what works stayed with me all day.',
    likes: 11,
    color: '#4A7FB5',
  },
];
