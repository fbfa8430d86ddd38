/*
 * Defines the two surveys of the demo world and one member's finished answers to the first. Texts
 * and goals are kept in tables by pillar, and small helpers turn them into questions, pages and
 * options. Keys hold it together: a response key names the answer, steers which goal page follows,
 * and appears again in `felixAnswers`. Renaming one in a survey means renaming it there too.
 */
import type { PillarType } from '../../src/defines';
import type { SurveyRecord } from '../records';

/* Keys of the first survey. Those of the big goal are also what the first onboarding flow answers under. */

const pillarQuestions: Record<PillarType, { text: string; low: string; high: string }> = {
  financial: {
    text: 'How at ease are you with your money?',
    low: 'It keeps me awake',
    high: 'It lets me sleep',
  },
  emotional: {
    text: 'How well do you recover from a bad day?',
    low: 'It takes weeks',
    high: 'By the next morning',
  },
  intellectual: { text: 'How clear is your head at work?', low: 'Fog, mostly', high: 'Blue sky' },
  physical: {
    text: 'How much energy does your body give you?',
    low: 'I run on coffee',
    high: 'Plenty, all day',
  },
  relationship: {
    text: 'How close do you feel to the people you love?',
    low: 'We lost touch',
    high: 'They know everything',
  },
};
/**
 * The order in which `pillarQuestions` is written decides the order of the pages in the first
 * survey. It also decides which of Felix's numbers belongs to which pillar: 5 for financial, 6 for
 * emotional, 8 for intellectual, 4 for physical and 6 for relationship. Moving an entry there
 * would silently shift his answers.
 */
const pillars = Object.keys(pillarQuestions) as PillarType[];

/**
 * The goals offered once a pillar is chosen. The outer names have to equal the option values of
 * the `bigGoalPillar` question, since the page is looked up by them. `key` becomes the key of the
 * question, and the first part of each option is the value that an answer holds, like
 * `save-first-100k` for Felix.
 */
const goals: Partial<Record<PillarType, { key: string; options: [value: string, text: string][] }>> = {
  financial: {
    key: 'bigGoalMoney-3',
    options: [
      ['save-first-100k', 'Save my first $100K'],
      ['start-or-grow-a-business', 'Start or Grow a Business'],
      ['be-smarter-with-money', 'Be Smarter with Money'],
    ],
  },
  emotional: {
    key: 'bigGoalPersonalGrowth-1',
    options: [
      ['relieve-stress', 'Relieve Stress'],
      ['build-a-strong-mindset', 'Build a Strong Mindset'],
      ['navigate-difficult-feelings', 'Navigate Difficult Feelings'],
    ],
  },
  intellectual: {
    key: 'bigGoalIntellectual-1',
    options: [
      ['enhance-thinking', 'Enhance Thinking'],
      ['build-a-goal-focused-routine', 'Build a Goal-Focused Routine'],
      ['understand-culture-humanity', 'Understand Culture & Humanity'],
    ],
  },
  relationship: {
    key: 'bigGoalGreaterRelationships-1',
    options: [
      ['build-meaningful-friendships', 'Build Meaningful Friendships'],
      ['be-happy-with-my-partner', 'Be Happy With My Partner'],
      ['build-a-happy-family', 'Build a Happy Family'],
    ],
  },
  physical: {
    key: 'bigGoalBetterHealth-3',
    options: [
      ['run-10-km', 'Run 10 km'],
      ['eat-better', 'Eat Better'],
      ['improve-fitness', 'Improve Fitness'],
    ],
  },
};

/**
 * Turns short pairs into option objects: `['5', '5 minutes']` becomes `{ value: '5', text: '5
 * minutes' }`.
 */
const choices = (options: readonly (readonly [string, string])[]) =>
  options.map(([value, text]) => ({ value, text }));

/**
 * Makes the content of a page with a single goal question. `other` is added here at the end, so
 * the lists above leave it out: three goals give four options. The response key is derived from
 * the question key, as in `bigGoalMoney-3-response-1`.
 */
const goalPage = (text: string, { key, options }: { key: string; options: [string, string][] }) => ({
  questions: [
    {
      key,
      type: 'bigGoal',
      text,
      responses: [
        { key: `${key}-response-1`, type: 'radio', options: choices([...options, ['other', 'Other']]) },
      ],
    },
  ],
});

/**
 * Asks for one pillar on a scale. The quarterly survey passes a key of its own, such as
 * `next-financial`, so that its question and response keys differ from those of the first survey.
 * The pillar itself is still named in `extraData`, whatever the key is.
 */
const picker = (pillar: PillarType, key = `pillar-${pillar}`) => {
  const { text, low, high } = pillarQuestions[pillar];
  // There is no 7, in line with the response type below. Value and label are the same string.
  const numbers = ['1', '2', '3', '4', '5', '6', '8', '9', '10'];
  return {
    key,
    type: 'pillarSurvey',
    text,
    extraData: { pillar },
    responses: [
      {
        key: `${key}-response-1`,
        type: 'numbersPickerWithout7',
        options: choices(numbers.map((value) => [value, value])),
        minDescription: low,
        maxDescription: high,
      },
    ],
  };
};

/**
 * Each ratio is a factor from the outer unit to the inner one: 70 kg times 2.20462 is about 154.3
 * lbs, and 100 lbs times 0.453592 is about 45.4 kg. `savedAs` has to be one of the listed units.
 */
const kilograms = {
  units: [
    { value: 'kg', displayedAs: 'kg' },
    { value: 'lbs', displayedAs: 'lbs' },
  ],
  savedAs: 'kg',
  conversionRatios: { kg: { lbs: 2.20462 }, lbs: { kg: 0.453592 } },
};
/**
 * With a single unit there is nothing to convert, so the ratios are left out.
 */
const dollars = { units: [{ value: 'dollar', displayedAs: '$' }], savedAs: 'dollar' };

/**
 * Three sections: a scale for each pillar, the big goal, and a few facts about the person. The
 * second page of the big goal depends on the first. Its `dynamicContentKey` is the response key of
 * the pillar choice, and the chosen value selects the content: `financial` leads to the question
 * `bigGoalMoney-3`. Its own `data` has no questions, and `defaultContent` holds a general goal for
 * a choice without an entry. The pillar question therefore has to stay ahead of it.
 */
const first: SurveyRecord = {
  id: 'survey-first',
  name: 'Your Growth Survey',
  type: 'survey-first',
  duration: 4,
  createsLearningPath: true,
  nextSurveyId: 'survey-next',
  nextSurveyAfterDays: 90,
  sections: [
    {
      type: 'pillars',
      title: 'Life pillars',
      pages: [
        {
          type: 'breakScreen',
          data: {
            key: 'welcome',
            type: 'breakScreen',
            text: 'Hi {{{firstName}}}, ready to grow?',
            highlightedText: 'ready to grow?',
            listItems: [
              { text: 'Four minutes, and no wrong answers', iconPath: 'pillars/physical.png' },
              { text: 'Five pillars, from money to friendship', iconPath: 'pillars/relationship.png' },
              { text: 'A path that is made for you', iconPath: 'pillars/intellectual.png' },
            ],
            callToActionButton: { text: 'Let’s go' },
          },
        },
        ...pillars.map((pillar) => ({ type: 'question', data: { questions: [picker(pillar)] } })),
      ],
    },
    {
      type: 'bigGoal',
      title: 'Big goal',
      pages: [
        {
          type: 'question',
          data: {
            questions: [
              {
                key: 'bigGoalPillar',
                type: 'bigGoal',
                text: 'Where would one big change help you most?',
                responses: [
                  {
                    key: 'bigGoalPillar-response',
                    type: 'radio',
                    options: choices([
                      ['financial', 'Financial'],
                      ['emotional', 'Emotional'],
                      ['intellectual', 'Intellectual'],
                      ['relationship', 'Relationship'],
                      ['physical', 'Physical'],
                    ]),
                  },
                ],
              },
            ],
          },
        },
        {
          type: 'question',
          dynamicContentKey: 'bigGoalPillar-response',
          dynamicContent: Object.fromEntries(
            Object.entries(goals).map(([pillar, goal]) => [
              pillar,
              { data: goalPage('What would you like to achieve?', goal) },
            ]),
          ),
          defaultContent: {
            data: goalPage('What would you like to achieve?', {
              key: 'bigGoalAny',
              options: [
                ['feel-better', 'Feel better'],
                ['do-more', 'Do more of what I love'],
              ],
            }),
          },
          data: { questions: [] },
        },
        {
          type: 'question',
          data: {
            questions: [
              {
                key: 'bigGoalFreeText',
                type: 'bigGoal',
                text: 'Say it in your own words',
                presentationText: 'As if you were telling a friend about the day on which you got there.',
                responses: [
                  {
                    key: 'bigGoalFreeText-response-1',
                    type: 'freeText',
                    placeholder: 'By next spring I will',
                    maxTextLength: 200,
                  },
                ],
              },
            ],
          },
        },
      ],
    },
    {
      type: 'userPersona',
      title: 'About you',
      pages: [
        {
          type: 'question',
          data: {
            title: 'Two numbers for the start',
            presentationText: 'Only you see them. They help us to show how far you have come.',
            questions: [
              {
                key: 'weight',
                type: 'userPersona',
                text: 'What do you weigh?',
                responses: [{ key: 'weight-response-1', type: 'numberedText', measurementUnit: kilograms }],
              },
              {
                key: 'savings',
                type: 'userPersona',
                text: 'How much have you put aside?',
                responses: [{ key: 'savings-response-1', type: 'numberedText', measurementUnit: dollars }],
              },
            ],
          },
        },
        {
          type: 'question',
          data: {
            questions: [
              {
                key: 'learningGoal',
                type: 'userPersona',
                text: 'How much time would you like to give yourself each day?',
                responses: [
                  {
                    key: 'learningGoal-response-1',
                    type: 'inlineRadio',
                    profileKey: 'dailyLearningGoal',
                    options: choices([
                      ['5', '5 minutes'],
                      ['10', '10 minutes'],
                      ['20', '20 minutes'],
                      ['30', '30 minutes'],
                    ]),
                  },
                ],
              },
            ],
          },
        },
        {
          type: 'breakScreen',
          data: {
            key: 'voices',
            type: 'breakScreen',
            text: 'You are in good company',
            listItems: [
              {
                text: 'I came for the money part and stayed for the quiet evenings.',
                footerText: 'Runa, member for two years',
                display5Stars: true,
              },
              {
                text: 'Ten minutes a day. My children noticed before I did.',
                footerText: 'Idris, member since last spring',
                display5Stars: true,
              },
            ],
            callToActionButton: { text: 'Show me my path' },
          },
        },
      ],
    },
  ],
};

/**
 * Names itself as the next survey, so the check-in comes round again every 90 days. It asks about
 * two pillars only and, unlike the first survey, doesn't create a learning path.
 */
const next: SurveyRecord = {
  id: 'survey-next',
  name: 'Your Quarterly Check-In',
  type: 'survey-next',
  duration: 2,
  createsLearningPath: false,
  nextSurveyId: 'survey-next',
  nextSurveyAfterDays: 90,
  sections: [
    {
      type: 'pillars',
      title: 'Since last time',
      pages: [
        {
          type: 'breakScreen',
          data: {
            key: 'look-back',
            type: 'breakScreen',
            text: 'Look how far you have come, {{{firstName}}}',
            presentationText: 'Three short questions, and your path takes the next bend.',
            imagePath: 'wide/look-back.png',
            callToActionButton: { text: 'Continue' },
          },
        },
        { type: 'question', data: { questions: [picker('financial', 'next-financial')] } },
        { type: 'question', data: { questions: [picker('physical', 'next-physical')] } },
        {
          type: 'question',
          data: {
            questions: [
              {
                key: 'next-goal',
                type: 'bigGoal',
                text: 'Is your big goal still the right one?',
                responses: [
                  {
                    key: 'next-goal-response-1',
                    type: 'radio',
                    options: choices([
                      ['yes', 'Yes, and it is getting closer'],
                      ['smaller', 'Yes, but smaller steps please'],
                      ['other', 'Something else matters more now'],
                    ]),
                  },
                ],
              },
            ],
          },
        },
      ],
    },
  ],
};

/**
 * The names here equal the `id` of each survey, and `nextSurveyId` refers to the same ids, so all
 * three have to change together.
 */
export const surveys: Record<string, SurveyRecord> = { 'survey-first': first, 'survey-next': next };

/**
 * One answer as it is stored. `data` is a string even for numbers, and `display` is the readable
 * form, which falls back to `data`: `answer('5')` gives 5 for both. Choices and amounts pass their
 * own text, like `10` with `10 minutes`. Without a unit the field is null rather than absent.
 */
const answer = (
  data: string,
  display = data,
  unit?: { chosen: string; savedAs: string; displayedAs: string },
) => ({
  data,
  display,
  measurementUnit: unit ?? null,
});

/** What Felix answered two years ago. */
export const felixAnswers = {
  ...Object.fromEntries(
    pillars.map((pillar, index) => [
      `pillar-${pillar}`,
      { [`pillar-${pillar}-response-1`]: answer(['5', '6', '8', '4', '6'][index]) },
    ]),
  ),
  bigGoalPillar: { 'bigGoalPillar-response': answer('financial', 'Financial') },
  'bigGoalMoney-3': { 'bigGoalMoney-3-response-1': answer('save-first-100k', 'Save my first $100K') },
  bigGoalFreeText: {
    'bigGoalFreeText-response-1': answer(
      'By the time Ella starts school, a year of our life is paid for in advance.',
    ),
  },
  weight: { 'weight-response-1': answer('81', '81 kg', { chosen: 'kg', savedAs: 'kg', displayedAs: 'kg' }) },
  savings: {
    'savings-response-1': answer('23500', '23500 $', {
      chosen: 'dollar',
      savedAs: 'dollar',
      displayedAs: '$',
    }),
  },
  learningGoal: { 'learningGoal-response-1': answer('10', '10 minutes') },
};
