/*
 * Turns the session seeds into full cards at the time the module loads. Texts come from the seed,
 * colour and category from its pillar, and the numbers, poll shares and comments are worked out
 * from the seed's position. Nothing is random, so the cards are the same on each start, but moving
 * a seed changes the figures of those that shift with it.
 */
import type { SeedComment, SessionCardModel } from '@/v2/lib/sessionCards';
import type { PillarColor } from '@/v2/theme/pillarColors';
import { SESSION_SEED, type SeedPillar } from './sessionSeed';

/**
 * The `Record` type makes the compiler ask for an entry here when `SeedPillar` gains a member.
 */
const PILLAR_META: Record<SeedPillar, { color: PillarColor; category: string }> = {
  Finance: { color: 'blue', category: 'MONEY' },
  Intellect: { color: 'yellow', category: 'MINDSET' },
  Health: { color: 'green', category: 'HEALTH' },
  Emotions: { color: 'red', category: 'EMOTIONS' },
};

/**
 * Each row adds up to 100 and is matched to the options by position. A row has three shares, so a
 * fourth option would get none.
 */
const POLL_SPLITS = [
  [46, 37, 17],
  [53, 31, 16],
  [41, 43, 16],
  [49, 33, 18],
  [58, 28, 14],
  [44, 38, 18],
  [37, 48, 15],
  [52, 32, 16],
] as const;

/**
 * The length matters: the cards pick entries at steps of 0, 3 and 6, which give three different
 * comments out of nine. With six entries, the first and the last would be the same.
 */
const SEED_COMMENTS: readonly SeedComment[] = [
  {
    name: 'Ilse B.',
    time: '2h',
    text: 'The last minute was worth the whole walk.',
    likes: 14,
    color: '#1FA2F0',
  },
  { name: 'Tobin R.', time: '4h', text: 'I needed this on a Monday.', likes: 9, color: '#ec4899' },
  { name: 'Marit K.', time: '6h', text: 'Short, and it stays with you.', likes: 5, color: '#22b07a' },
  { name: 'Oskar V.', time: '1h', text: 'Sent it to my whole team.', likes: 19, color: '#ef5350' },
  {
    name: 'Linnea F.',
    time: '3h',
    text: 'Third time, and I still found something.',
    likes: 11,
    color: '#e2a52c',
  },
  {
    name: 'Rafe D.',
    time: '5h',
    text: 'Not sure I agree. Good that I had to think.',
    likes: 6,
    color: '#8b5cf6',
  },
  {
    name: 'Pia S.',
    time: '2h',
    text: 'Wrote the number down. It was smaller than I feared.',
    likes: 8,
    color: '#1FA2F0',
  },
  { name: 'Emil H.', time: '7h', text: 'My father used to say that.', likes: 12, color: '#ec4899' },
  { name: 'Wanda T.', time: '3h', text: 'Trying it tomorrow morning.', likes: 7, color: '#22b07a' },
];

/**
 * The remainders keep the figures within a range: members from 150 to 244, likes from 12 to 35,
 * comments from 15 to 45. For i = 9 that gives 172, 27 and 21, a poll total of 1513, the second
 * row of shares, and the comments at 0, 3 and 6.
 */
export const SESSION_CARDS: readonly SessionCardModel[] = SESSION_SEED.map((seed, i) => ({
  color: PILLAR_META[seed.p].color,
  cat: PILLAR_META[seed.p].category,
  headline: seed.why,
  title: seed.t,
  members: 150 + ((13 * i) % 95),
  likes: 12 + ((7 * i) % 24),
  comments: 15 + ((11 * i) % 31),
  poll: {
    q: seed.q,
    total: 1000 + 57 * i,
    opts: seed.o.map((label, option) => ({ label, sharePct: POLL_SPLITS[i % POLL_SPLITS.length][option] })),
  },
  takes: [...seed.k],
  cmts: [0, 3, 6].map((step) => SEED_COMMENTS[(i + step) % SEED_COMMENTS.length]),
}));
