import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Inert } from '@/device/inert/Inert';
import { MessageFoot } from '@/providers/ToastProvider/MessageFoot';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { playerStyles } from './playerStyles';
import { PEEK, type PlayerPages } from './usePlayerPages';
import type { useSelfHidingControls } from './useSelfHidingControls';

/** Over a light page the video's lower edge fades over this much, and the controls stay above it. */
const LIGHT_EDGE = 32;
const PANEL_GAP = 12;

type Props = {
  pages: PlayerPages;
  /** What is heard or seen. */
  children: ReactNode;
  /** The buttons below it, or over a video. */
  buttons: ReactNode;
  /** Those of a video go away by themselves. */
  videoControls?: ReturnType<typeof useSelfHidingControls>;
};

/** What plays, with everything that moves it. */
export function NowPanel({ pages, children, buttons, videoControls }: Props) {
  const { scheme } = useV2Theme();
  const { bottom } = useSafeAreaInsets();
  const [height, setHeight] = useState(0);
  const isHidden = !!videoControls && !videoControls.isShown;
  const edge = scheme === 'dark' ? 8 : LIGHT_EDGE;
  return (
    <View style={[{ height: pages.panelHeight }, !videoControls && styles.panel]}>
      {children}
      <Animated.View style={[playerStyles.fading, isHidden && playerStyles.hidden]}>
        <Inert
          when={isHidden}
          onTouchStart={videoControls?.keep}
          onPointerDown={videoControls?.keep}
          onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
          style={[playerStyles.narrow, styles.buttons, !!videoControls && { paddingBottom: bottom + edge }]}
        >
          {buttons}
        </Inert>
      </Animated.View>
      {!pages.isScrolled && <MessageFoot height={PEEK + PANEL_GAP + height} />}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { paddingBottom: PANEL_GAP },
  buttons: { gap: 18, paddingHorizontal: 20 },
});
