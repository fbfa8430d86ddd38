/*
 * Compares the title lines as plain sentences for two members: one whose answers are all known
 * codes, and one with no name, a text in place of a code and an empty goal.
 */
import { buildTitleLines } from './analysisLines';

/**
 * Joins both parts of a line with a space, so `Growth is the` and `highest priority` compare as
 * one sentence.
 */
const spoken = (...args: Parameters<typeof buildTitleLines>) =>
  buildTitleLines(...args).map((line) => ('subText' in line ? `${line.text} ${line.subText}` : line.text));

const founder = {
  identity: 'founder_entrepreneur',
  wealth_stage: 'building_toward_1m',
  onboarding_goal: 'scale_business',
  big_goal: 'Two studios',
};

test.each([
  [
    'User',
    founder,
    [
      'Building a path for User, a founder',
      'who wants to get to $1 million',
      'Business operations is the highest priority',
      'the biggest goal is: Two studios',
    ],
  ],
  // Another flow stores texts where this one stores codes. They get the general wording.
  [
    undefined,
    { onboarding_goal: 'Scaling my business', big_goal: '' },
    ['Building a path for You, a member', 'who wants to reach your goals', 'Growth is the highest priority'],
  ],
])('speaks to %s', (name, answers, lines) => expect(spoken(name, answers)).toEqual(lines));
