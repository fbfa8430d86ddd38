import { StyleSheet, View } from 'react-native';

import { Inert } from '@/device/inert/Inert';
import { LateScreen } from '@/device/waiting/LateScreen';
import { Passing } from '@/v2/shell/Passing';
import type { Shell } from '@/v2/shell/useShell';
import { isWide, Page, pageScreens, type PagePlace } from './Page';
import { WayBack } from './WayBack';

type Props = {
  shell: Shell;
  /** All that are open: the last one is shown. */
  pages: readonly PagePlace[];
  /** The page that has come in, and hides all that was there before. */
  settled?: PagePlace['at'];
  onSettled: (at: PagePlace['at']) => void;
  sidebar: number;
};

/** The open page. One that it was opened from stays in sight until it has come in. */
export function OpenPage({ shell, pages, settled, onSettled, sidebar }: Props) {
  const page = pages.at(-1);
  const isOver = pages.some(({ at }) => at === settled);
  const shown = pages.filter((place) => place === page || place.at === settled);
  return (
    // Begins at the window's edge, also beside a sidebar: a page that was closed fades out in here.
    <View style={[styles.window, { left: isWide(page) ? 0 : -sidebar }]}>
      {page && <WayBack key={page.at} places={shell.places} />}
      {shown.map((place) => (
        <LateScreen key={place.at} onBack={shell.places.back}>
          <Passing
            by="fade"
            screen={pageScreens[place.at]}
            isAtOnce={!!settled && !isOver}
            isCovered={place !== page}
            onSettled={() => onSettled(place.at)}
            style={[styles.page, { left: isWide(place) ? 0 : sidebar }]}
          >
            <Inert when={place !== page} style={styles.fill}>
              <Page shell={shell} place={place} />
            </Inert>
          </Passing>
        </LateScreen>
      ))}
      {/* Pages come before it, and pictures of pages after it: those fade out over what follows. */}
      <View />
    </View>
  );
}

const styles = StyleSheet.create({
  window: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  page: StyleSheet.absoluteFill,
  fill: { flex: 1 },
});
