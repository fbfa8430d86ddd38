import { type PropsWithChildren, Suspense, use } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PlayContext } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { ShellContext, type Place } from '@/contexts/ShellContext';
import { TrackPlayerContext } from '@/contexts/TrackPlayerContext';
import { useSystemBack } from '@/device/back';
import { useStableHandlers } from '@/hooks/useStableHandlers';
import { MiniPlayerAutoplay } from '@/v2/miniPlayer/MiniPlayerAutoplay';
import { MainBranch } from '@/v2/shell/branches/MainBranch';
import { ProfileBranch } from '@/v2/shell/branches/ProfileBranch';
import { ResultsBranch } from '@/v2/shell/branches/ResultsBranch';
import { DiagnosticSurveyScreen, ReflectionsFeedScreen } from './shellScreens';
import { Sidebar } from './Sidebar';
import { useNavBarInset } from './useNavBarInset';
import { useShell, type Shell } from './useShell';
import { useShellStart } from './useShellStart';
import { useV2Theme } from '@/v2/theme/useV2Theme';

/** Decides what is drawn: one full-screen branch at a time, and beside it the mini player's silent autoplay. */
export function V2AppShellInner() {
  const { palette } = useV2Theme();
  const { currentlyPlaying } = use(TrackPlayerContext);
  const navBarInset = useNavBarInset();
  const shell = useShell();
  const { player, session } = shell;
  useShellStart(player);
  useShellBack(shell);
  const value = useStableHandlers({
    say: shell.onToast,
    open: (place: Place) => openPlace(shell, place),
    play: (lesson: Lesson, context?: PlayContext) => player.playRealLesson('', lesson.id, lesson, context),
  });

  const lesson = session.card ? undefined : currentlyPlaying?.lesson;
  return (
    <ShellContext value={value}>
      <View style={[styles.fill, { paddingBottom: navBarInset, backgroundColor: palette.screenBg }]}>
        <View style={styles.fill}>
          <Suspense fallback={null}>
            <Branch shell={shell} />
          </Suspense>
        </View>
        {lesson && (
          <MiniPlayerAutoplay
            key={lesson.id}
            getSession={() => player.getMiniPlayerSession(lesson)}
            playedLessonIds={session.playedLessonIds}
            feedLessons={session.feedLessons}
            onAdvance={player.advanceMiniPlayer}
          />
        )}
      </View>
    </ShellContext>
  );
}

function openPlace({ overlays, diagnostic }: Shell, place: Place) {
  switch (place.at) {
    case 'profile':
      return overlays.openProfile(place.target);
    case 'course':
      return overlays.openCourse(place);
    case 'reflections':
      return overlays.setReflections(place.request);
    case 'survey':
      return diagnostic.openSurvey();
    case 'report':
      return diagnostic.openResults();
    case 'drawer':
      return overlays.showDrawer(place.mode);
  }
}

function Branch({ shell }: { shell: Shell }) {
  const { diagnostic, overlays, resultsScores } = shell;
  const { profile, reflections } = overlays;
  if (diagnostic.isSurveyOpen)
    return (
      <DiagnosticSurveyScreen
        initialAnswers={diagnostic.answers}
        onAnswersChange={diagnostic.setAnswers}
        onBack={diagnostic.closeSurvey}
        onFinish={diagnostic.finish}
      />
    );
  if (resultsScores) return <ResultsBranch shell={shell} scores={resultsScores} />;
  if (reflections)
    return <ReflectionsFeedScreen {...reflections} onBack={() => overlays.setReflections(undefined)} />;
  return (
    <WithSidebar shell={shell}>
      {profile ? <ProfileBranch shell={shell} target={profile.target} /> : <MainBranch shell={shell} />}
    </WithSidebar>
  );
}

const shortcutTargets = { downloads: 'downloads', bookmarks: 'list', notes: 'note' } as const;

function WithSidebar({ shell, children }: PropsWithChildren<{ shell: Shell }>) {
  const { isTablet, sidebarWidth } = useV2Theme();
  const { overlays, tabs, pressTab } = shell;
  return (
    <View style={styles.row}>
      {isTablet && (
        <Sidebar
          width={sidebarWidth}
          activeIndex={overlays.profile ? -1 : tabs.activeIndex}
          onChange={pressTab}
          onPressShortcut={(key) => overlays.openProfile(shortcutTargets[key])}
          onPressProfile={() => overlays.openProfile()}
        />
      )}
      <View style={styles.fill}>{children}</View>
    </View>
  );
}

/** Back closes what lies on top; the player, a course and the expert's video see to themselves. */
function useShellBack({ overlays, diagnostic, resultsScores }: Shell) {
  useSystemBack(() => overlays.showDrawer(undefined), !!overlays.drawerMode);
  useSystemBack(overlays.closeProfile, !!overlays.profile);
  useSystemBack(() => overlays.setReflections(undefined), !!overlays.reflections);
  useSystemBack(diagnostic.closeResults, !!resultsScores);
  useSystemBack(diagnostic.closeSurvey, diagnostic.isSurveyOpen);
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  row: { flex: 1, flexDirection: 'row' },
});
