import { Suspense } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSystemBack } from '@/device/back';
import { AppErrorBoundary } from '@/providers/SentryProvider/AppErrorBoundary';
import { useStore } from '@/utils/createStore';
import type { OnToast } from '@/contexts/ShellContext';
import type { ShellPlayer } from './createShellPlayer';
import { PlayerScreen } from './shellScreens';

type Props = {
  player: ShellPlayer;
  /** The room that the shell leaves free for the system's navigation bar: the player covers it. */
  navBarInset: number;
  onToast: OnToast;
  onOpenDiscussion: (postId?: string) => void;
};

const everything = <T,>(state: T) => state;

export function PlayerOverlay({ player, navBarInset, onToast, onOpenDiscussion }: Props) {
  const { card, fromFeed, feedLessons, history, ...session } = useStore(player.store, everything);
  useSystemBack(() => player.close(), !!card);
  if (!card) return null;
  return (
    <View style={[styles.overlay, { bottom: -navBarInset }]}>
      <AppErrorBoundary area="player" onError={() => player.close()}>
        <Suspense fallback={null}>
          <PlayerScreen
            {...session}
            card={card}
            onToast={onToast}
            onChangeLesson={player.changeLesson}
            historyPrevLesson={history.at(-1)?.lesson}
            feedLessons={fromFeed ? feedLessons : undefined}
            onClose={player.close}
            onOpenDiscussion={onOpenDiscussion}
          />
        </Suspense>
      </AppErrorBoundary>
    </View>
  );
}

const styles = StyleSheet.create({ overlay: { position: 'absolute', top: 0, left: 0, right: 0 } });
