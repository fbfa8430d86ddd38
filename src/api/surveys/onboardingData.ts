/*
 * Builds the choices of an onboarding flow from lists of goals, pillars and famous people, joined
 * with the fixed survey keys. Goals are grouped under the `value` of their pillar, and a list left
 * out counts as empty.
 */
import type { FamousPerson } from '@/api/famousPeople';
import type { Goal } from '@/api/goals/types';
import type { Pillar } from '@/api/pillars';
import { DEFAULT_BG_GOALS_OTHER, ONBOARDING_SURVEY_DATA_KEYS } from './onboardingKeys';
import type { OnboardingChoice, OnboardingChoiceGroup, OnboardingSurveyData } from './types';

type Catalogue = { goals?: Goal[]; pillars?: Pillar[]; famousPeople?: FamousPerson[] };

const withPictures = ({ value, name, imageUrl, imageSelectedUrl }: Omit<Pillar, 'id' | 'sortIndex'>) => ({
  value,
  label: name,
  image: imageUrl,
  selectedImage: imageSelectedUrl,
});

/**
 * Changes the first letter alone; an empty text stays empty.
 */
const capitalised = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

/** The choices of the first onboarding flow. Where there are no goals at all, there is no "other" either. */
export function processOnboardingSurveyData({
  goals = [],
  pillars = [],
  famousPeople = [],
}: Catalogue): OnboardingSurveyData {
  // Widened to any string because pillar values come from the catalogue. A pillar without an entry
  // here still gets its responses, just no keys.
  const keys: Partial<Record<string, Omit<OnboardingChoiceGroup, 'responses'>>> =
    ONBOARDING_SURVEY_DATA_KEYS.bgGoal;
  // Copies the "other" choice, so that a change to one list can't reach the shared constant.
  const goalsOf = (pillar: string): OnboardingChoice[] => [
    ...goals
      .filter((goal) => goal.pillar === pillar)
      .map(({ key, name, imageUrl }) => ({ value: key, label: name, image: imageUrl })),
    { ...DEFAULT_BG_GOALS_OTHER },
  ];
  return {
    goals: Object.fromEntries(
      pillars
        .filter(({ value }) => value)
        .map(({ value }) => [value, { ...keys[value], responses: goals.length ? goalsOf(value) : [] }]),
    ),
    pillars: {
      ...ONBOARDING_SURVEY_DATA_KEYS.bgPillar,
      responses: pillars.map((pillar) => withPictures({ ...pillar, name: capitalised(pillar.name) })),
    },
    famousPeople: { responses: famousPeople.map(withPictures) },
  };
}
