/*
 * Lays out a row of round buttons with the playback speed first, the caller's children in the
 * middle and sharing last. Rate and loaded state are read from the playback store, and a press on
 * the speed goes to the store's controls, so the label changes when the store does and not by the
 * press itself.
 */
import { use, type PropsWithChildren } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';

import { ShellContext } from '@/contexts/ShellContext';
import { CONTENT_SHARE_MESSAGE } from '@/defines';
import { shareAction } from '@/device/links/shareAction';
import { useStore } from '@/utils/createStore';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { useChromeLook } from './chromeLook';
import type { Playback } from './playback';
import { LiveShareIcon } from './playerIcons';
import { RoundButton } from './RoundButton';
import { formatRate } from './seeking';

/** Below it six buttons need the room beside them, too. */
const ROOMY_FROM = 340;

type Props = PropsWithChildren<{ playback: Playback; title: string; isVideo: boolean }>;

/** What a member does beside listening: speed first, sharing last. */
export function ActionRow({ playback, title, isVideo, children }: Props) {
  const { say } = use(ShellContext);
  const { actionDisc, actionIcon } = useChromeLook(isVideo);
  const { width } = useWindowDimensions();
  const rate = useStore(playback, (state) => state.rate);
  // Holds back the speed button until there is something loaded; sharing needs just the title and
  // stays available.
  const isLoaded = useStore(playback, (state) => state.isLoaded);

  async function share() {
    const outcome = await shareAction(CONTENT_SHARE_MESSAGE(title));
    // A copy leaves nothing to see, so it is announced. Other outcomes pass without a message.
    if (outcome === 'copied') say('Copied, ready to paste');
  }

  return (
    <View style={[styles.row, width < ROOMY_FROM && styles.narrow]}>
      <RoundButton
        label={`${formatRate(rate)}, playback speed`}
        size={48}
        background={actionDisc}
        disabled={!isLoaded}
        onPress={() => playback.get().controls.cycleRate()}
      >
        <Text style={[styles.rate, { color: actionIcon }]}>{formatRate(rate)}</Text>
      </RoundButton>
      {children}
      <RoundButton label="Share" size={48} background={actionDisc} onPress={share}>
        <LiveShareIcon size={24} color={actionIcon} />
      </RoundButton>
    </View>
  );
}

/**
 * `narrow` reaches 14 into the margin on either side, which gives the buttons 28 more to spread
 * over.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  narrow: { marginHorizontal: -14 },
  rate: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 13.5 },
});
