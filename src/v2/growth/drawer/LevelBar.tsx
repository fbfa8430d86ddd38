import { Text, View } from 'react-native';

import { LvlCheckIcon, SdLockIcon } from '@/v2/growth/glyphs';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { drawerColors } from './drawerColors';

type Props = {
  level: number;
  /** Absent at the top tier. */
  nextLevel?: number;
  /** Of the way to the next level. */
  percent: number;
};

export function LevelBar({ level, nextLevel, percent }: Props) {
  const styles = useStyles();
  const isTop = nextLevel === undefined;
  return (
    <View style={styles.row}>
      <View style={styles.bar}>
        <View style={styles.ends}>
          <Text style={styles.level}>{`LVL ${level}`}</Text>
          <Text style={[styles.level, styles.next]}>{isTop ? 'MAX' : `LVL ${nextLevel}`}</Text>
        </View>
        <View style={styles.track}>
          <View style={[styles.fill, { width: `${percent}%` }]} />
          {[1, 2].map((third) => (
            <View key={third} style={[styles.tick, { left: `${(third * 100) / 3}%` }]} />
          ))}
          <View style={styles.knob} />
        </View>
        <View style={styles.ends}>
          <Text style={styles.here}>You are here</Text>
          <Text style={styles.here}>
            {isTop ? (
              'Top tier reached'
            ) : (
              <>
                <Text style={styles.percent}>{`${percent}%`}</Text>
                {` to Level ${nextLevel}`}
              </>
            )}
          </Text>
        </View>
      </View>
      <View style={styles.circle}>
        {isTop ? <LvlCheckIcon size={18} color="#38B0F8" /> : <SdLockIcon size={18} />}
      </View>
    </View>
  );
}

const FILL = '#38B0F8';

const useStyles = themed(({ scheme }) => {
  const colors = drawerColors(scheme);
  return {
    row: { flexDirection: 'row', alignItems: 'center', gap: 14, marginTop: 16 },
    bar: { flex: 1, gap: 9 },
    ends: { flexDirection: 'row', justifyContent: 'space-between' },
    level: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 13, letterSpacing: 0.4, color: colors.title },
    next: { color: colors.muted },
    track: { height: 7, borderRadius: 4, backgroundColor: colors.track },
    fill: { height: '100%', borderRadius: 4, backgroundColor: FILL },
    tick: {
      position: 'absolute',
      top: 0,
      bottom: 0,
      width: 2,
      marginLeft: -1,
      backgroundColor: colors.track,
    },
    knob: {
      position: 'absolute',
      top: -4,
      left: -1,
      width: 15,
      height: 15,
      borderWidth: 3,
      borderRadius: 8,
      borderColor: scheme === 'dark' ? '#0E1E30' : '#FFFFFF',
      backgroundColor: FILL,
    },
    here: { fontFamily: FONT_FAMILY_V2.medium, fontSize: 12, color: colors.muted },
    percent: { fontFamily: FONT_FAMILY_V2.bold, color: colors.title },
    circle: {
      width: 44,
      height: 44,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderRadius: 22,
      borderColor: colors.line,
      backgroundColor: colors.box,
    },
  };
});
