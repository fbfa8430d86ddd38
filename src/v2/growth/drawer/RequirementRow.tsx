import { Pressable, Text, View } from 'react-native';

import type { LevelRequirement } from '@/api/levels/types';
import { LvlCheckIcon, ReqGoIcon } from '@/v2/growth/glyphs';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { BLUE, drawerColors } from './drawerColors';

/** Requirements that are met on a screen of the application: a press leads there. */
const leading = new Set(
  (
    'poll sess diag path bookmark journal refl sess3 time psess refl10 scrollend missions5 path1 sess100 ' +
    'board1 help20 contrib100 prodiag'
  ).split(' '),
);

type Props = {
  requirement: LevelRequirement;
  isFirst: boolean;
  /** Replaces the requirement's own text on the button. */
  ctaText?: string;
  onOpen: () => void;
  onPressCta: () => void;
};

export function RequirementRow({ requirement, isFirst, ctaText, onOpen, onPressCta }: Props) {
  const styles = useStyles();
  const { key, label, done, prog, cta } = requirement;
  const hasCta = !!cta && !done;
  const leads = !done && !cta && leading.has(key);
  const content = (
    <>
      <View style={[styles.mark, done && styles.marked]}>{done && <LvlCheckIcon />}</View>
      <Text style={[styles.label, done && styles.dimmed]}>{label}</Text>
      {hasCta ? (
        <Pressable role="button" hitSlop={8} onPress={onPressCta} style={styles.cta}>
          <Text style={styles.ctaText}>{ctaText ?? cta}</Text>
        </Pressable>
      ) : (
        <Text style={[styles.progress, done && styles.doneText]}>{prog}</Text>
      )}
      {leads && <ReqGoIcon />}
    </>
  );
  const row = [styles.row, !isFirst && styles.divided];
  if (!leads) return <View style={row}>{content}</View>;
  return (
    <Pressable role="button" onPress={onOpen} style={({ pressed }) => [row, pressed && styles.pressed]}>
      {content}
    </Pressable>
  );
}

const useStyles = themed(({ scheme }) => {
  const colors = drawerColors(scheme);
  return {
    row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 11, paddingVertical: 8 },
    divided: { borderTopWidth: 1, borderTopColor: colors.line },
    pressed: { opacity: 0.6 },
    mark: {
      width: 22,
      height: 22,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1.5,
      borderRadius: 11,
      borderColor: colors.muted,
    },
    marked: { borderColor: BLUE, backgroundColor: BLUE },
    label: {
      flex: 1,
      fontFamily: FONT_FAMILY_V2.medium,
      fontSize: 14.5,
      lineHeight: 19,
      color: colors.title,
    },
    dimmed: { opacity: 0.55 },
    cta: {
      height: 30,
      justifyContent: 'center',
      paddingHorizontal: 13,
      borderRadius: 15,
      backgroundColor: 'rgba(46,166,240,0.18)',
    },
    ctaText: {
      fontFamily: FONT_FAMILY_V2.semibold,
      fontSize: 12.5,
      color: scheme === 'dark' ? '#5BBDF8' : '#1774B0',
    },
    progress: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 13, color: colors.muted },
    doneText: { color: BLUE },
  };
});
