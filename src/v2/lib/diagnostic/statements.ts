/*
 * Holds the survey's fifty statements as one flat list, each tagged with the pillar it counts
 * towards. An answer carries no key of its own: the answer at index 13 belongs to the statement at
 * index 13, here the fourth intellectual one. Scoring picks a pillar's answers by that tag and
 * divides by how many there are, so the blocks needn't follow the order of the pillars elsewhere.
 * Reading kept answers checks only their number and range, so swapped statements would go
 * unnoticed and credit old answers to the wrong ones, while a changed length discards unfinished
 * surveys.
 */
import type { DiagPillarKey } from './pillars';

/** `p` is the pillar, `t` the statement, which also tells it from the others. */
export type DiagStatement = { p: DiagPillarKey; t: string };

/**
 * Tags a block of texts with its pillar and keeps their order. Word each text so that agreeing is
 * the good answer: scoring averages the answers as given and reverses none, so agreeing with a
 * negative statement would raise the score. Three answers of 8 and seven open ones, counted as 5,
 * give 59 / 10 / 10 = 0.59.
 */
const about = (p: DiagPillarKey, statements: string[]) => statements.map((t): DiagStatement => ({ p, t }));

/** Ten for each pillar. Answers are kept by place: never change the order. */
export const DIAG_Q: readonly DiagStatement[] = [
  ...about('financial', [
    'I know what I earn, spend and save in a month.',
    'I could pay for three months of my life without any income.',
    'I spend less than I earn, also in expensive months.',
    'I have a plan for repaying what I owe.',
    'I put money aside before I spend the rest.',
    'I understand where my savings are and what they do there.',
    'I can talk about money without feeling ashamed or tense.',
    'I am paid fairly for what I do, or I am working on it.',
    'I decide on large purchases calmly, and rarely regret them.',
    'I know what I want my money to make possible in ten years.',
  ]),
  ...about('intellectual', [
    'I learn something new every week that I chose myself.',
    'I finish most of the books and courses that I begin.',
    'I can work for an hour without reaching for my phone.',
    'I change my mind when somebody shows me a better reason.',
    'I take time to think before I decide on something important.',
    'I use at work or at home what I have learned.',
    'I ask questions when I do not understand something.',
    'I seek out people who know more than I do.',
    'I can explain what I believe, and why.',
    'I make room for ideas that have no use yet.',
  ]),
  ...about('emotional', [
    'I notice what I feel before it decides for me.',
    'I calm down again soon after something upsets me.',
    'I speak to myself as kindly as I would to a friend.',
    'I can say no without feeling guilty for days.',
    'I ask for help before things become too much.',
    'I look forward to most of my days.',
    'I can be alone without feeling lonely.',
    'I let go of mistakes once I have learned from them.',
    'I stay myself when others are angry or disappointed.',
    'I often feel grateful for what I have.',
  ]),
  ...about('relationships', [
    'I have at least one person whom I can call at night.',
    'I tell the people close to me what I need.',
    'I listen without planning my answer.',
    'I see my friends as often as I would like to.',
    'I say sorry when I was wrong, and mean it.',
    'I feel respected by the people I live and work with.',
    'I can disagree with somebody and stay close to them.',
    'I keep the promises that I make to others.',
    'I am glad when people around me succeed.',
    'I have ended, or mended, the relationships that hurt me.',
  ]),
  ...about('physical', [
    'I wake up rested on most mornings.',
    'I move enough to get out of breath several times a week.',
    'I eat in a way that gives me energy for the day.',
    'I go to bed at about the same time every night.',
    'I feel strong enough for everything I want to do.',
    'I drink little or no alcohol, and do not need it.',
    'I go to my check-ups and do not put off seeing a doctor.',
    'I take breaks before my body forces me to.',
    'I spend time outdoors almost every day.',
    'I feel at home in my body.',
  ]),
];
