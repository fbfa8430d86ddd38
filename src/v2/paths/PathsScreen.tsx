/*
 * Switches the Paths tab between the current path, the list of all paths, the page of an outcome
 * and a page for when no path is there. `useCurrentPath` supplies the path and its progress, and
 * `view` decides what is on show. Picks and requests from the shell go through `show`, lessons
 * through `play`, and both hand the path to `choose`.
 */
import { use, useEffect, useEffectEvent, useRef, useState } from 'react';

import type { OutcomeGoal } from '@/api/goals/types';
import { ProfileContext } from '@/contexts/ProfileContext';
import { useCollectionDownload } from '@/hooks/useCollectionDownload';
import { useStable } from '@/hooks/useStable';
import { useMastered } from '@/v2/catalogue/celebration/useMastered';
import { markExplicitPathPick } from '@/v2/catalogue/currentPath';
import type { PathCardModel } from '@/v2/catalogue/types';
import { AllPathsScreen } from './AllPathsScreen';
import { NoPathPage } from './NoPathPage';
import { OutcomeDetailScreen } from './OutcomeDetailScreen';
import { PathPage } from './PathPage';
import type { PathsScreenProps } from './types';
import { useCurrentPath } from './useCurrentPath';
import { usePathRequests } from './usePathRequests';

/**
 * An outcome is its own view, so no second state has to say which one is open.
 */
type View = 'path' | 'all' | OutcomeGoal;

/** One path to work on, and the ways to another. */
export default function PathsScreen({ onToast, onPlayLesson, isCovered, ...requests }: PathsScreenProps) {
  const { currentProfile } = use(ProfileContext);
  const { path, progress, memberCount, joinedThisWeek, load, choose } = useCurrentPath();
  const [view, setView] = useState<View>('path');
  const [pulseKey, setPulseKey] = useState(0);
  // Kept here because the path page unmounts while a list is open; `show` resets it for a newly
  // chosen path.
  const scrolledToRef = useRef(0);

  const done = progress.filter(({ isDone }) => isDone).length;
  // Without `done > 0` an empty path, 0 of 0, would count as mastered.
  const isMastered = done > 0 && done === progress.length;
  // While the player covers the tab no id is passed, which holds the celebration back until it can
  // be seen.
  useMastered('path', isMastered && !isCovered ? path?.contentGroupId : undefined, () => {
    setPulseKey(pulseKey + 1);
    onToast('Path mastered');
  });
  const download = useCollectionDownload({
    collection: path?.realCollection,
    lessons: path?.realLessons ?? [],
    onToast,
    downloadingMessage: 'Downloading path…',
    downloadedMessage: 'Path downloaded for offline',
  });

  function show(next: PathCardModel) {
    scrolledToRef.current = 0;
    choose(next);
    setView('path');
  }

  // For the member's own choice in a list. Paths requested by the shell go straight to `show`,
  // without toast or mark.
  function pick(next: PathCardModel) {
    show(next);
    onToast(`Now on: ${next.name}`);
    void markExplicitPathPick(currentProfile?.id, currentProfile?.pathSelectedAt);
  }

  const play = useStable((position: number) => {
    if (!path) return;
    const { color, lessons, realLessons, realCollection } = path;
    // Playing turns a path that was merely recommended into the remembered one.
    choose(path);
    onPlayLesson(lessons[position], color, realLessons[position], {
      contentGroup: realCollection,
      lessons: realLessons,
    });
  });

  usePathRequests(requests, { showPath: show, showOutcome: setView, showAll: () => setView('all') });
  const { autoplayPathKey, onConsumeAutoplay } = requests;
  // Holds the start back until the requested path is the one on show and has lessons.
  const isToStart = !!path?.realLessons.length && path.contentGroupId === autoplayPathKey;
  const start = useEffectEvent(() => {
    onConsumeAutoplay();
    // With 5 of 5 done the position is min(5, 4) = 4, the last lesson, as index 5 doesn't exist.
    play(Math.min(done, progress.length - 1));
  });
  useEffect(() => {
    if (isToStart) start();
  }, [isToStart]);

  const other = { currentPathId: path?.contentGroupId, onBack: () => setView('path'), onSelectPath: pick };
  if (view === 'all') return <AllPathsScreen {...other} />;
  if (view !== 'path') return <OutcomeDetailScreen {...other} category={view} />;
  if (!path) return <NoPathPage load={load} onPressAll={() => setView('all')} />;
  return (
    <PathPage
      path={path}
      progress={progress}
      memberCount={memberCount}
      joinedThisWeek={joinedThisWeek}
      pulseKey={pulseKey}
      download={download}
      scrolledToRef={scrolledToRef}
      onPressAll={() => setView('all')}
      onPressLesson={play}
      onPressOutcome={setView}
    />
  );
}
