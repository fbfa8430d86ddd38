/*
 * Checks the onboarding model from saved answers to submission, with the two backend modules
 * mocked and the built-in choice lists in use unless a test loads others. The tests share one
 * answer store, which is emptied before each of them. A test saves its answers through the model's
 * own operations, then continues, submits or lets the member leave.
 */
import * as profileApi from '@/api/profile';
import type { Profile } from '@/api/profile/types';
import * as surveys from '@/api/surveys';
import { fastStore } from '@/device/storage';
import { captureLog } from '@/utils/log';
import { createOnboarding } from './createOnboarding';

/**
 * Holds the callback that the newest model passed to onMemberChange. Calling it plays the
 * departure of a member.
 */
let memberLeft: () => void;
jest.mock('@/services/auth', () => ({ onMemberChange: (forget: () => void) => (memberLeft = forget) }));
jest.mock('@/api/profile');
jest.mock('@/api/surveys');

const answers = fastStore('onboarding');
const helpers = {
  answers,
  profile: () => ({ id: 'lena' }) as Profile,
  sendEvent: jest.fn(async () => {}),
  refreshData: jest.fn(async () => {}),
  showToast: jest.fn(),
};
/**
 * The order matters: setUp saves the entries from top to bottom, and saving a pillar deletes the
 * goal, so 'bg-pillar' must stand above 'bg-goal'.
 */
const given = {
  people: ['greer-nystrand', 'ivo-castelmoor'],
  'bg-pillar': 'physical',
  'bg-goal': 'eat-better',
  'bg-description': 'Cook at home',
  'bg-deadline': 'Dec 20, 2027',
  motivated: '9',
} as const;

function setUp(left: object = given) {
  const model = createOnboarding(helpers);
  for (const [type, data] of Object.entries(left))
    model.operations.saveOnboardingData({ type: type as keyof typeof given, data });
  return model;
}

beforeAll(() => captureLog(() => {}));
beforeEach(() => {
  jest.clearAllMocks();
  answers.clear();
});

it('turns the answers into those of the first survey', () => {
  // The ids keep the order in which they were chosen, while the names follow the order of the
  // built-in list. So Greer comes first in one and Ivo in the other.
  expect(setUp().operations.onTapContinue('motivated')).toMatchObject({
    famousPeople: ['greer-nystrand', 'ivo-castelmoor'],
    famousPeopleNames: ['Ivo Castelmoor', 'Greer Nystrand'],
    answers: {
      bigGoalPillar: { 'bigGoalPillar-response': { data: 'physical', display: 'Physical' } },
      'bigGoalBetterHealth-3': {
        'bigGoalBetterHealth-3-response-1': { data: 'eat-better', display: 'Eat Better' },
      },
      bigGoalFreeText: { 'bigGoalFreeText-response-1': { data: 'Cook at home' } },
    },
  });
  expect(helpers.sendEvent).toHaveBeenCalledWith(
    expect.objectContaining({ name: 'onboarding_step', screen_name: 'onboarding-completed' }),
  );
});

// An empty list or string is deleted on saving and so counts as missing. In the last row all
// answers are filled in, but no goal list with survey keys belongs to that pillar, so the final
// check fails.
it.each([
  [{ ...given, people: [] }, 'Please choose at least one person'],
  [{ ...given, 'bg-goal': '' }, 'Please select a focus'],
  [{ ...given, 'bg-pillar': 'spiritual', 'bg-goal': 'x' }, 'Something went wrong. Please try again.'],
])('names what is missing at the last step: %#', (left, toast) => {
  expect(setUp(left).operations.onTapContinue('motivated')).toBeUndefined();
  expect(helpers.showToast).toHaveBeenCalledWith(toast);
});

it('forgets the goal when a pillar is chosen, even the same one', () => {
  const { operations, store } = setUp();
  // The pillar is the one already stored, and the goal goes all the same.
  operations.saveOnboardingData({ type: 'bg-pillar', data: 'physical' });
  expect(operations.getOnboardingData('bg-goal')).toBeUndefined();
  expect(store.get().selectedGoal).toBeUndefined();
});

it('offers the built-in goals where the backend has none', async () => {
  const { store, loadChoices } = setUp({});
  jest.mocked(surveys.getOnboardingSurveyData).mockResolvedValue({
    pillars: { responses: [{ value: 'physical', label: 'Body' }] },
    goals: { physical: { responses: [] } },
    famousPeople: { responses: [] },
  });
  // The id must equal the one that helpers.profile gives, or the loaded lists would be dropped.
  await loadChoices('lena');
  const { pillars, goals, famousPeople } = store.get();
  expect(pillars.responses).toEqual([{ value: 'physical', label: 'Body' }]);
  // The backend's pillar stays, while its empty goal list and the empty list of people are
  // replaced by the built-in ones.
  expect([goals.physical.responses.length, famousPeople.responses.length]).toEqual([4, 9]);
});

it('keeps the answers until they are stored', async () => {
  const { operations } = setUp();
  const onboarding = operations.onTapContinue('motivated') as never;
  const write = jest.mocked(profileApi.updateUserProfileWithOnboardingData);
  // A refused write must leave the answers in place, so that the same submission can be tried
  // again.
  write.mockResolvedValueOnce(false);
  expect(await operations.onSubmitOnboardingData(onboarding)).toBe(false);
  expect(operations.getOnboardingData('motivated')).toBe('9');

  write.mockResolvedValueOnce(true);
  // The model calls then on this result, so the mock has to return a promise. Its bare default of
  // undefined would throw before the answers are cleared.
  jest.mocked(surveys.submitOnboardingPrefilledSurveyResults).mockResolvedValue(undefined);
  expect(await operations.onSubmitOnboardingData(onboarding)).toBe(true);
  expect(answers.keys()).toEqual([]);
});

it('leaves nothing of a member to the next one', () => {
  const { operations, store } = setUp();
  memberLeft();
  expect(answers.keys()).toEqual([]);
  // The pillar is held twice, in the answer store and in the model's store, and both must be
  // emptied.
  expect([operations.getOnboardingData('people'), store.get().pillar]).toEqual([undefined, undefined]);
});
