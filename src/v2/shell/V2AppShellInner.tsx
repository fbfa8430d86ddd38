import { Suspense, useContext, type PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { TrackPlayerContext } from '@/contexts/TrackPlayerContext';
import { useSystemBack } from '@/device/back';
import { MiniPlayerAutoplay } from '@/v2/miniPlayer/MiniPlayerAutoplay';
import { MainBranch } from '@/v2/shell/branches/MainBranch';
import { ProfileBranch } from '@/v2/shell/branches/ProfileBranch';
import { ResultsBranch } from '@/v2/shell/branches/ResultsBranch';
import { DiagnosticSurveyScreen, ReflectionsFeedScreen } from '@/v2/shell/shellScreens';
import { Sidebar } from '@/v2/shell/Sidebar';
import { useNavBarInset } from '@/v2/shell/useNavBarInset';
import { useShell, type Shell } from '@/v2/shell/useShell';
import { useShellStart } from '@/v2/shell/useShellStart';
import { useV2Theme } from '@/v2/theme/useV2Theme';

/** Decides what is drawn: one full-screen branch at a time, and beside it the mini player's silent autoplay. */
export function V2AppShellInner() {
  const { palette } = useV2Theme();
  const { currentlyPlaying } = useContext(TrackPlayerContext);
  const navBarInset = useNavBarInset();
  const shell = useShell();
  const { player, session } = shell;
  useShellStart(player);
  useShellBack(shell);

  const lesson = session.card ? undefined : currentlyPlaying?.lesson;
  return (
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
  );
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
