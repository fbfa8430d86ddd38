/*
 * Holds the goals, pillars, inspiring people and recommended paths as short tables and turns them
 * into records by full path. Position carries meaning in these tables: it becomes the sort order,
 * and for goals also the number by which courses refer to them. `goalNames` shares that order with
 * the course groups, which store goals by name.
 */
import type { PillarType } from '../../src/defines';
import type { Fields } from '../store';

import { courses } from './groups';

type Goal = [name: string, pillar: PillarType, emoji: string, description: string, featured?: string[]];

/**
 * A goal's number is its place here, counted from 1. Courses refer to these numbers, so add new
 * goals at the end: one inserted at the front would turn 8 from "Financial Freedom" into "Growth
 * Mindset" for every course that names it.
 */
const goals: Goal[] = [
  [
    'Business Growth',
    'financial',
    '🌱',
    'More of the right customers, and a business that also works without you.',
    ['path-doors', 'course-offers', 'course-prices', 'course-fridays'],
  ],
  ['Self-Care & Wellness', 'physical', '🛁', 'Rest, warmth and small habits that look after you.'],
  ['Authentic Friendships', 'relationship', '🤝', 'Fewer acquaintances, and more people who know you.'],
  ['Discipline & Focus', 'intellectual', '🎯', 'Do what you decided, one thing after the other.'],
  ['Career Success', 'financial', '🪜', 'Be good at your work, and be seen doing it.'],
  ['Happy Relationship', 'relationship', '💞', 'Two people, one kitchen, and a lot of listening.'],
  ['Growth Mindset', 'emotional', '🌤️', 'Not yet, instead of never.'],
  ['Financial Freedom', 'financial', '🗝️', 'Money that works quietly, so that you needn’t worry aloud.'],
  ['Improved Fitness', 'physical', '🏃', 'A body that says yes to the stairs.'],
  ['Clear Thinking', 'intellectual', '🔍', 'Less noise, better questions, calmer decisions.'],
  ['Wisdom In Action', 'intellectual', '🦉', 'What you know, turned into what you do.'],
  ['Strong Family Bonds', 'relationship', '🏡', 'A table that people like to come back to.'],
  ['Emotional Strength', 'emotional', '🪨', 'Feel all of it, and stay standing.'],
  ['Better Nutrition', 'physical', '🥕', 'Real food, with little effort and much pleasure.'],
  ['Inner Calm', 'emotional', '🌊', 'A quiet place that you can visit on a loud day.'],
  ['Guided Meditations', 'physical', '🧘', 'A voice that walks beside you while you sit still.'],
  ['Sleep Stories', 'emotional', '🌙', 'Let somebody else think up the ending tonight.'],
];

/** The names by which groups say what they serve, in the order of the goals' numbers. */
export const goalNames = goals.map(([name]) => name);

/**
 * Used for both the record's path and its picture, so the two stay in step: goal 3 is `goal-03` in
 * each.
 */
const goalKey = (number: number) => `goal-${String(number).padStart(2, '0')}`;

const colours: Record<PillarType, string> = {
  financial: 'blue',
  emotional: 'red',
  intellectual: 'yellow',
  physical: 'green',
  relationship: 'pink',
};

/**
 * Each run of other characters becomes one hyphen: "Self-Care & Wellness" gives
 * `self-care-wellness`. Digits and accented letters count as other characters too.
 */
const slug = (text: string) => text.toLowerCase().replace(/[^a-z]+/g, '-');

/**
 * The order of display: `sortIndex` is the place here, from 0, while goals count their `order`
 * from 1.
 */
const pillars: [PillarType, string][] = [
  ['financial', 'Financial'],
  ['emotional', 'Emotional'],
  ['intellectual', 'Intellectual'],
  ['relationship', 'Relationship'],
  ['physical', 'Physical'],
];

/** All onboarding flows show the same nine; the application carries them as its own fallback. */
const inspiringPeople = [
  ...['Odalys Renmark', 'Ivo Castelmoor', 'Mirabel Odunvale', 'Henrik Solbakkar', 'Tamsin Ashgrave'],
  ...['Rafiq Delormand', 'Yuna Hartsvale', 'Cosmo Bellwyther', 'Greer Nystrand'],
];

/**
 * The keys become record ids. Each path must be a key of `courses`, since its title is read from
 * there.
 */
const pathSets: Record<string, { title: string; paths: string[] }> = {
  v1: { title: 'Just getting started', paths: ['path-money', 'course-calm', 'path-reset'] },
  v2: { title: 'On my way to $1M', paths: ['path-doors', 'path-evenings', 'path-decisions'] },
  v3: { title: '$1M to $10M+', paths: ['path-doors', 'path-decisions', 'course-teams'] },
  v4: { title: 'Beyond $10M', paths: ['path-enough', 'path-decisions', 'course-fridays'] },
};

/**
 * Both pictures share a base name; the chosen state only adds `-selected`.
 */
const pictures = (folder: string, name: string) => ({
  imagePath: `${folder}/${name}.png`,
  imagePathSelected: `${folder}/${name}-selected.png`,
});

/** Goals, pillars, inspiring people and the paths recommended for each stage of wealth. */
export function goalDocuments(): Record<string, Fields> {
  const documents: Record<string, Fields> = {};
  goals.forEach(([name, pillar, emoji, description, featured], index) => {
    // `featured` is given for the first goal only; for the others `featuredCollection` is
    // undefined.
    documents[`goals/${goalKey(index + 1)}`] = {
      key: slug(name),
      name,
      description,
      emoji,
      color: colours[pillar],
      order: index + 1,
      linkedPillars: [pillar],
      imagePath: `covers-${pillar}/${goalKey(index + 1)}.png`,
      featuredCollection: featured,
    };
  });
  pillars.forEach(([name, label], sortIndex) => {
    documents[`pillars/pillar-${name}`] = { name, label, sortIndex, ...pictures('pillars', name) };
  });
  inspiringPeople.forEach((name, sortIndex) => {
    // `replace` with a string changes only the first space, which suits these names of two words.
    // A name of three would keep a space in its id and picture path.
    const value = name.toLowerCase().replace(' ', '-');
    documents[`famousPeople/${value}`] = { value, name, sortIndex, ...pictures('famous-people', value) };
  });
  // Titles are copied from the courses, so a renamed course shows its new title here too. An
  // unknown id would throw while the world is built. `order` starts at 1 and follows the list.
  for (const [version, { title, paths }] of Object.entries(pathSets))
    documents[`keloHomeUserPaths/${version}`] = {
      title,
      paths: paths.map((collectionId, index) => ({
        order: index + 1,
        title: courses[collectionId].title,
        collectionId,
      })),
    };
  return documents;
}
