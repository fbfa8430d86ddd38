/*
 * Draws the full-screen player from the state in `player.store`, and draws nothing while that
 * state holds no `card`. The system's back press, the back of `LateScreen`, the screen's own close
 * and an error inside the player all lead to `player.close()`.
 */
import { StyleSheet, View } from 'react-native';

import { useSystemBack } from '@/device/back';
import { LateScreen } from '@/device/waiting/LateScreen';
import { AppErrorBoundary } from '@/providers/SentryProvider/AppErrorBoundary';
import { useStore } from '@/utils/createStore';
import { Passing } from './Passing';
import { PlayerScreen } from './shellScreens';
import { useNavBarInset } from './useNavBarInset';
import type { Shell } from './useShell';

/** The player over every place. It covers the room that the shell leaves free for the system's navigation bar, too. */
export function PlayerOverlay({ shell: { player, say, openDiscussion } }: { shell: Shell }) {
  // The fields named here are kept out of `session`. Whatever else the store holds is spread into
  // `PlayerScreen`, so a new field in the store reaches the screen as a prop.
  const { card, fromFeed, feedLessons, history, contextRead, ...session } = useStore(
    player.store,
    (state) => state,
  );
  // The shell pads its bottom by this inset, so a negative `bottom` of the same size reaches over
  // that padding: 48 becomes -48.
  const navBarInset = useNavBarInset();
  // Stands before the early return, since hooks must run in the same order on every draw.
  useSystemBack(() => player.close(), !!card);
  if (!card) return null;
  return (
    <View style={[styles.overlay, { bottom: -navBarInset }]}>
      <AppErrorBoundary area="player" onError={() => player.close()}>
        <LateScreen onBack={() => player.close()}>
          <Passing by="rise" screen={PlayerScreen} style={styles.fill}>
            <PlayerScreen
              {...session}
              card={card}
              isContextPending={!!contextRead}
              onToast={say}
              onChangeLesson={player.changeLesson}
              historyPrevLesson={history.at(-1)?.lesson}
              feedLessons={fromFeed ? feedLessons : undefined}
              onClose={player.close}
              onOpenDiscussion={openDiscussion}
            />
          </Passing>
        </LateScreen>
      </AppErrorBoundary>
    </View>
  );
}

const styles = StyleSheet.create({
  overlay: { position: 'absolute', top: 0, left: 0, right: 0 },
  fill: { flex: 1 },
});
