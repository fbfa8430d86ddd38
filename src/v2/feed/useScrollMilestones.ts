import { useRef } from 'react';

import { useLevel } from '@/contexts/LevelContext';
import { STEP } from '@/v2/feed/tutorial/steps';
import type { OnboardTutorialState } from '@/v2/feed/tutorial/useOnboardTutorial';
import { isPast, type Row } from './rowGeometry';
import type { FeedItem } from './types';

/** From here on a member has found out that the feed scrolls. */
const SCROLLED = 180;
const END_SLACK = 24;
/** The third session is the one that opens on its takeaways; it was read once this much of it went by. */
const TAKEAWAYS_INDEX = 2;
const READ = 0.9;

/** Heights. */
export type ListSize = { content: number; viewport: number };

type Needs = {
  items: readonly FeedItem[];
  tutorial: OnboardTutorialState;
  /** The card of this lesson was scrolled past, told once. */
  onPass: (lessonId: string) => void;
};

/** What scrolling through the feed counts for. */
export function useScrollMilestones({ items, tutorial, onPass }: Needs) {
  const { report } = useLevel();
  const hasEnded = useRef(false);
  const passed = useRef(new Set<string>());

  return (y: number, { content, viewport }: ListSize, rows: readonly Row[]) => {
    if (y > SCROLLED) tutorial.complete(STEP.scroll);

    const isLong = content > 1.5 * viewport;
    const isAtEnd = y + viewport >= content - END_SLACK;
    if (isLong && isAtEnd && !hasEnded.current) {
      hasEnded.current = true;
      report('scrollend');
    }

    rows.forEach((row, position) => {
      const item = items[position];
      if (item?.type !== 'session') return;
      const id = item.card.realLesson?.id;
      if (item.index === TAKEAWAYS_INDEX && y >= row.y + READ * row.height) tutorial.complete(STEP.takeaways);
      // The first cards are always seen: going past them says nothing about them.
      if (item.index <= TAKEAWAYS_INDEX || !id || passed.current.has(id) || !isPast(row, y)) return;
      passed.current.add(id);
      onPass(id);
    });
  };
}
