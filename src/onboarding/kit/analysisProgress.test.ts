/*
 * Drives the counter from 0 with two questions and answers each as soon as it opens.
 */
import { advance, type Progress } from './analysisProgress';

const questions = [50, 75].map((triggerAt) => ({ triggerAt, question: 'Really?' }));

it('stops for each question once, and at the end', () => {
  let progress: Progress = { count: 0 };
  const stops: number[] = [];
  for (let tick = 0; tick < 300; tick += 1) {
    progress = advance(progress, questions);
    if (progress.open === undefined) continue;
    expect(advance(progress, questions)).toBe(progress);
    stops.push(questions[progress.open].triggerAt);
    // Leaving out `open` is the answer. The count stays at 50, so the next tick gives 51.
    progress = { count: progress.count };
  }
  expect(stops).toEqual([50, 75]);
  expect(progress).toEqual({ count: 100 });
});
