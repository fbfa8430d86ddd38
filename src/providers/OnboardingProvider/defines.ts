/** The first onboarding flow: its steps, its built-in choices, and where its answers belong in the first survey. */
import { parseImageUrlFromImagePath } from '@/api/pictures';
import { DEFAULT_BG_GOALS_OTHER, ONBOARDING_SURVEY_DATA_KEYS } from '@/api/surveys/onboardingKeys';
import type { OnboardingChoice, OnboardingChoiceGroup } from '@/api/surveys/types';
import type { OnboardingStepItem } from '@/contexts/OnboardingContext';
import type { PillarType } from '@/defines';

/**
 * `index` is the entry's place in this list, 0 to 7, and is what tells apart entries that share a
 * `step`: 'people' and 'pre-pillar' are both step 1 but have index 1 and 2. An entry put in
 * between moves the index of all that follow it.
 */
export const ONBOARDING_STEPS_DATA: readonly OnboardingStepItem[] = [
  { type: 'welcome', step: 0, hideHeader: true },
  { type: 'people', step: 1 },
  { type: 'pre-pillar', step: 1, hideHeader: true },
  { type: 'bg-pillar', step: 2 },
  { type: 'bg-goal', step: 3 },
  { type: 'post-goal', step: 3, hideHeader: true },
  { type: 'commit', step: 4 },
  { type: 'motivated', step: 5 },
].map((step, index) => ({ ...step, index }));
/**
 * The highest `step` above, not the number of entries, which is 8. It is not derived from the
 * list, so a new last step must change it too.
 */
export const ONBOARDING_MAX_STEPS = 5;
export const ONBOARDING_MOTIVATED_STEP_TYPE = 'motivated';

/**
 * The value doubles as the file name: 'financial' in 'pillars' gives pillars/financial.png and
 * pillars/financial-selected.png. Renaming a value therefore needs renamed pictures as well.
 */
const withPictures = (folder: string, value: string, label: string): OnboardingChoice => ({
  value,
  label,
  image: parseImageUrlFromImagePath(`${folder}/${value}.png`),
  selectedImage: parseImageUrlFromImagePath(`${folder}/${value}-selected.png`),
});

const PEOPLE = [
  'Odalys Renmark',
  'Ivo Castelmoor',
  'Mirabel Odunvale',
  'Henrik Solbakkar',
  'Tamsin Ashgrave',
  'Rafiq Delormand',
  'Yuna Hartsvale',
  'Cosmo Bellwyther',
  'Greer Nystrand',
];

/**
 * A name becomes its value in lower case with a hyphen for the space. `replace` with a string
 * changes the first match only, so this suits names of two words.
 */
export const DEFAULT_FAMOUS_PEOPLE: OnboardingChoiceGroup = {
  responses: PEOPLE.map((name) => withPictures('famous-people', name.toLowerCase().replace(' ', '-'), name)),
};

/**
 * `responses` comes after the spread, so the choices here win over any that the survey keys might
 * hold.
 */
export const DEFAULT_BG_PILLARS: OnboardingChoiceGroup = {
  ...ONBOARDING_SURVEY_DATA_KEYS.bgPillar,
  responses: [
    withPictures('pillars', 'financial', 'Financial'),
    withPictures('pillars', 'emotional', 'Emotional'),
    withPictures('pillars', 'intellectual', 'Intellectual'),
    withPictures('pillars', 'relationship', 'Relationship'),
    withPictures('pillars', 'physical', 'Physical'),
  ],
};

/**
 * The shared "other" choice goes last in each group. It is one and the same object in all of them,
 * so a change made to it in place would show under every pillar.
 */
const goals = (pillar: PillarType, responses: OnboardingChoice[]): OnboardingChoiceGroup => ({
  ...ONBOARDING_SURVEY_DATA_KEYS.bgGoal[pillar],
  responses: [...responses, DEFAULT_BG_GOALS_OTHER],
});

/**
 * The keys equal the values in DEFAULT_BG_PILLARS, so a chosen pillar finds its goals directly.
 * Any other string finds undefined, though the Record type does not say so.
 */
export const DEFAULT_BG_GOALS: Record<string, OnboardingChoiceGroup> = {
  financial: goals('financial', [
    { value: 'start-or-grow-a-business', label: 'Start or Grow a Business' },
    { value: 'advance-in-my-career', label: 'Advance In My Career' },
    { value: 'be-smarter-with-money', label: 'Be Smarter with Money' },
  ]),
  emotional: goals('emotional', [
    { value: 'navigate-difficult-feelings', label: 'Navigate Difficult Feelings' },
    { value: 'build-a-strong-mindset', label: 'Build a Strong Mindset' },
    { value: 'relieve-stress', label: 'Relieve Stress' },
  ]),
  intellectual: goals('intellectual', [
    { value: 'understand-culture-humanity', label: 'Understand Culture & Humanity' },
    { value: 'build-a-goal-focused-routine', label: 'Build a Goal-Focused Routine' },
    { value: 'enhance-thinking', label: 'Enhance Thinking' },
  ]),
  relationship: goals('relationship', [
    { value: 'build-meaningful-friendships', label: 'Build Meaningful Friendships' },
    { value: 'build-a-happy-family', label: 'Build a Happy Family' },
    { value: 'be-happy-with-my-partner', label: 'Be Happy With My Partner' },
  ]),
  physical: goals('physical', [
    { value: 'mental-physical-wellness', label: 'Mental & Physical Wellness' },
    { value: 'eat-better', label: 'Eat Better' },
    { value: 'improve-fitness', label: 'Improve Fitness' },
  ]),
};
