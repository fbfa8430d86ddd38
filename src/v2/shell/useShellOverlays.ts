/*
 * Keeps which overlays are open, and turns requests from links, saved groups, level requirements
 * and the diagnostic's results into changes of that state. Tabs aren't held here: a change of tab
 * is passed on to `tabs`, after the profile that would lie over it is closed. What the paths tab
 * should show travels as state under `paths`, and the tab hands it back through the consume
 * callbacks once it has used it.
 */
import { use, useEffect, useEffectEvent, useState } from 'react';
import type { ContentGroup } from '@/api/contentGroup/types';
import type { OutcomeGoal } from '@/api/goals/types';
import { DeepLinksContext, type ExpertMediaRequest } from '@/contexts/DeepLinksContext';
import { useLevel } from '@/contexts/LevelContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import type { DrawerMode, OnToast, ProfileTarget, ReflectionsRequest } from '@/contexts/ShellContext';
import { markExplicitPathPick } from '@/v2/catalogue/currentPath';
import {
  ALL_MENTORS,
  mentorDirectory,
  useRealMentorDirectory,
  type Mentor,
} from '@/v2/catalogue/mentorDirectory';
import { findOutcomeGoal } from '@/v2/catalogue/outcomeGoals';
import { applyPathProgress, buildPathFromCollection } from '@/v2/catalogue/paths';
import { realMentorToMock } from '@/v2/catalogue/realMentorAdapters';
import { realPathToMock } from '@/v2/catalogue/realPathAdapters';
import type { ExpertVideo, MentorCardModel, PathCardModel } from '@/v2/models';
import { findExpert } from './findExpert';
import { levelDestination } from './levelDestinations';
import { TAB } from './tabs';
import type { ShellDiagnostic } from './useShellDiagnostic';
import type { ShellTabs } from './useShellTabs';

/** What lies over the tabs besides the player: courses, the profile, the reflections, the level drawer. */
export function useShellOverlays(tabs: ShellTabs, diagnostic: ShellDiagnostic, onToast: OnToast) {
  const { currentProfile, playbackStates } = use(ProfileContext);
  const { pendingExpertMedia, clearPendingExpertMedia } = use(DeepLinksContext);
  const { refreshSoon } = useLevel();
  const directory = useRealMentorDirectory();

  const [resultsMentor, setResultsMentor] = useState<MentorCardModel>();
  const [course, setCourse] = useState<{ mentor: MentorCardModel; initialMediaId?: string }>();
  const [profile, setProfile] = useState<{ target?: ProfileTarget }>();
  const [reflections, setReflections] = useState<ReflectionsRequest>();

  const [drawerMode, setDrawerMode] = useState<DrawerMode>();
  // Created at the first opening; while it closes it goes on showing what it showed.
  const [lastDrawerMode, setLastDrawerMode] = useState<DrawerMode>();
  const [anchorTop, setAnchorTop] = useState<number>();

  const [selectedPath, setSelectedPath] = useState<PathCardModel>();
  const [selectedOutcome, setSelectedOutcome] = useState<OutcomeGoal>();
  const [openAllRequest, setOpenAllRequest] = useState(0);
  const [autoplayPathKey, setAutoplayPathKey] = useState<string>();

  const closeProfile = () => setProfile(undefined);

  function showTab(index: number) {
    closeProfile();
    // An autoplay key is meant for the paths tab alone, so going to another tab drops it.
    // Otherwise it would still be waiting at the next visit.
    if (index !== TAB.paths) setAutoplayPathKey(undefined);
    tabs.showTab(index);
  }

  function showDrawer(mode?: DrawerMode) {
    setDrawerMode(mode);
    if (mode) setLastDrawerMode(mode);
  }

  function showPath(path: PathCardModel) {
    setSelectedPath(path);
    showTab(TAB.paths);
  }

  /** A path chosen on the diagnostic's results. */
  function choosePath(path: PathCardModel, playKey?: string) {
    void markExplicitPathPick(currentProfile?.id, currentProfile?.pathSelectedAt);
    diagnostic.closeResults();
    showPath(path);
    // `showTab` leaves the key alone when it goes to the paths tab, so a choice without `playKey`
    // clears one left by an earlier choice.
    setAutoplayPathKey(playKey);
  }

  // Tries the most specific screen first: an outcome for a bundle, then the course of a known
  // mentor, then a path built from the collection. Each success returns, and each dead end tells
  // the member why nothing opened.
  async function openSavedGroup(group: ContentGroup) {
    let collection: ContentGroup | undefined = group;
    if (group.type === 'bundle') {
      const outcome = await findOutcomeGoal(group.id);
      if (outcome) {
        setSelectedOutcome(outcome);
        showTab(TAB.paths);
        return;
      }
      // A bundle that is no outcome is represented by its first featured collection. If that is a
      // course, the steps below go on with it; an empty list or a bundle within the bundle ends
      // here.
      collection = group.featuredCollection?.[0];
      if (!collection || collection.type === 'bundle') {
        onToast("This bundle isn't available in the new app yet");
        return;
      }
    }
    const { authorId } = collection;
    const mentor = authorId && directory.mentors.find((candidate) => candidate.authorId === authorId);
    if (mentor) {
      setCourse({ mentor: realMentorToMock(mentor) });
      return;
    }
    const path = await buildPathFromCollection(collection);
    if (!path) {
      onToast("This course isn't available right now");
      return;
    }
    // `applyPathProgress` works on lists, so the one path goes in as a list and comes out as its
    // first element.
    showPath(
      realPathToMock(applyPathProgress([path], currentProfile?.finishedLessons ?? [], playbackStates)[0]),
    );
  }

  // Runs when the directory has answered, yet sees the values of the latest render. The effect
  // below therefore depends on the request alone.
  const openExpertMedia = useEffectEvent((request: ExpertMediaRequest, mentors: readonly Mentor[]) => {
    clearPendingExpertMedia();
    const mentor = findExpert(mentors, request);
    if (mentor) setCourse({ mentor: realMentorToMock(mentor), initialMediaId: request.mediaId });
    else if (request.onNoMatch) request.onNoMatch();
    else onToast("That video isn't available anymore");
  });
  useEffect(() => {
    if (!pendingExpertMedia) return;
    void mentorDirectory
      .loadUnlessFresh(ALL_MENTORS)
      .then((held) => openExpertMedia(pendingExpertMedia, held?.mentors ?? []));
  }, [pendingExpertMedia]);

  function navigateLevelReq(requirement: string) {
    // Also right when the destination is the profile: both updates fall into one batch, the later
    // `setProfile({})` wins, and the profile opens without a target.
    closeProfile();
    const destination = levelDestination(requirement);
    if ('feedCard' in destination) tabs.focusFeedCard(destination.feedCard);
    else if ('tab' in destination) {
      // A count, so that a repeated request is still a change: from 0 it goes to 1, and to 2 if
      // asked again before `onConsumeOpenAll` sets it back to 0.
      if (destination.openAllPaths) setOpenAllRequest(openAllRequest + 1);
      showTab(destination.tab);
    } else if (destination.overlay === 'profile') setProfile({});
    else diagnostic.openSurvey();
  }

  return {
    resultsMentor,
    setResultsMentor,
    course,
    openCourse: setCourse,
    // The card is made from the video itself, without a search in the directory, so this works
    // before the directory has loaded. Category and views are fixed texts, the same for every
    // expert.
    openExpertCourse: (expert: ExpertVideo) =>
      setCourse({
        mentor: {
          yt: expert.lesson.imageUrl ?? '',
          name: expert.name,
          caption: expert.lesson.title,
          cat: 'Business',
          views: '—',
          authorId: expert.authorId,
        },
      }),
    profile,
    openProfile: (target?: ProfileTarget) => setProfile({ target }),
    closeProfile,
    openSavedGroup,
    reflections,
    setReflections,
    drawerMode,
    lastDrawerMode,
    showDrawer,
    /** A header button opens its drawer, changes to it, or closes it. */
    toggleDrawer: (mode: DrawerMode) => {
      // The level is read again when a drawer opens or changes to another mode, but not when a
      // second press closes it.
      if (mode !== drawerMode) refreshSoon(0);
      showDrawer(mode === drawerMode ? undefined : mode);
    },
    anchorTop,
    // Heights of zero or less are ignored and the last usable one stays: 64 followed by 0 leaves
    // 64.
    setAnchorTop: (height: number) => {
      if (height > 0) setAnchorTop(height);
    },
    navigateLevelReq,
    choosePath,
    showTab,
    paths: {
      selectedPath,
      selectedOutcome,
      openAllRequest,
      autoplayPathKey,
      // Path and outcome are cleared together, since either may have brought the member to the
      // tab.
      onConsumeSelectedPathName: () => {
        setSelectedPath(undefined);
        setSelectedOutcome(undefined);
      },
      onConsumeOpenAll: () => setOpenAllRequest(0),
      onConsumeAutoplay: () => setAutoplayPathKey(undefined),
    },
    mentorAuthorIds: directory.mentors.map(({ authorId }) => authorId),
  };
}

export type ShellOverlays = ReturnType<typeof useShellOverlays>;
