/*
 * Pins down the exact names and texts that the event and trait builders produce, since reports
 * depend on them. The cases call the builders directly with plain inputs, so no analytics service
 * is involved.
 */
import { EVENTS, TRAITS } from './defines';

describe('analytics events', () => {
  const group = { contentGroupId: 'g', contentGroupTitle: 'Calm', contentGroupType: 'collection' };

  it('writes numbers and flags as texts and leaves out what does not apply', () => {
    expect(
      EVENTS.weekly_rep_completed({
        lessonId: 'l',
        lessonTitle: '',
        newCount: 3,
        target: 3,
        isWeekGoalReached: true,
        source: 'playback',
      }),
    ).toEqual({
      name: 'weekly_rep_completed',
      lesson_id: 'l',
      count: '3',
      target: '3',
      is_week_goal_reached: 'true',
      source: 'playback',
    });
    // Milliseconds are cut to whole seconds, not rounded: 1700000000999 gives '1700000000'.
    expect(EVENTS.weekly_goal_reached({ target: 3, weekStartTimestamp: 1_700_000_000_999 })).toEqual({
      name: 'weekly_goal_reached',
      sendToFirebase: true,
      target: '3',
      week_start: '1700000000',
    });
  });

  // A total of 0 counts as no total: the progress of 0 is still reported, but neither the total
  // nor a percentage. Without any progress all three are absent.
  it.each([
    [
      { progress: 0, progressTotal: 10 },
      { progress: '0', progress_total: '10', progress_percentage: '0' },
    ],
    [{ progress: 0, progressTotal: 0 }, { progress: '0' }],
    [{}, {}],
  ])('reports the progress of an opened group: %j', (progress, expected) => {
    const { name, context, ...event } = EVENTS.open_group({ ...group, ...progress, context: 'home' });
    expect([name, context]).toEqual(['open_group', 'home']);
    expect(event).toEqual({
      content_group_id: 'g',
      content_group_title: 'Calm',
      content_group_type: 'collection',
      filtered_categories: '',
      filtered_expertises: '',
      in_a_learning_path: 'false',
      ...expected,
    });
  });

  // The pairs sit on both sides of each boundary: 4 of 5 against 5 of 5 for the group, then 2 of 3
  // against 3 of 3 for the learning path around it.
  it.each([
    [{ progress: 4, progressTotal: 5 }, 'progress'],
    [{ progress: 5, progressTotal: 5 }, 'finished'],
    [
      { progress: 5, progressTotal: 5, inALearningPath: true, lpProgress: 2, lpProgressTotal: 3 },
      'lp-finished-collection',
    ],
    [
      { progress: 5, progressTotal: 5, inALearningPath: true, lpProgress: 3, lpProgressTotal: 3 },
      'lp-collections-done',
    ],
  ])('names what a finished lesson did to its group: %j', (progress, type) => {
    expect(EVENTS.content_group_update({ ...group, ...progress }).update_type).toBe(type);
  });

  it('reads an onboarding deadline only when it is a date', () => {
    const step = { screenName: 'BigGoal', statementIndex: 0, skipped: false };
    // The expected value is built from local date parts, so the test holds in whatever time zone
    // it runs.
    expect(EVENTS.onboarding_step({ ...step, bgDeadline: 'Jan 5, 2024' })).toMatchObject({
      bg_deadline: String(new Date(2024, 0, 5).getTime() / 1000),
      bg_deadline_text: 'Jan 5, 2024',
      statement_index: '0',
      skipped: 'false',
    });
    // The key itself must be absent; an undefined value under it would fail here.
    expect(EVENTS.onboarding_step({ ...step, bgDeadline: 'one day' })).not.toHaveProperty('bg_deadline');
  });

  // 1500 milliseconds become '1', and a list becomes one text with a comma and a space between its
  // entries.
  it('writes traits in seconds and joined lists', () => {
    expect(TRAITS.created_at(1500)).toEqual({ name: 'created_at', value: '1' });
    expect(TRAITS.campaigns(['a', 'b'])).toEqual({ name: 'campaigns', value: 'a, b' });
  });
});
