import type { PropsWithChildren, ReactNode } from 'react';
import { Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { GiftGlyphIcon, ScoreColumnGlyph, SdLockIcon } from '@/v2/growth/glyphs';
import { PentagonGlyph } from '@/v2/growth/PentagonGlyph';
import { TAB_ICONS_V2 } from '@/v2/shell/tabIcons';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { drawerColors } from './drawerColors';

const Ring = ({ children }: PropsWithChildren) => <View style={useStyles().ring}>{children}</View>;

const gift = (
  <Ring>
    <GiftGlyphIcon color="#5BBDF8" />
  </Ring>
);

function Score() {
  const styles = useStyles();
  return (
    <View style={styles.score}>
      <Text style={styles.scoreText}>8.2</Text>
      <ScoreColumnGlyph />
    </View>
  );
}

const mentors = TAB_ICONS_V2[2];

/** By what the backend calls them. */
const milestones: Record<string, { icon: ReactNode; description: string }> = {
  'Five Pillar Diagnostic': {
    icon: (
      <Ring>
        <PentagonGlyph size={40} />
      </Ring>
    ),
    description: 'Reveal where your next breakthrough is.',
  },
  'KELO Score & Tailor Paths': { icon: <Score />, description: 'Recommended paths tailored to you.' },
  'Your Board of Advisers': {
    icon: (
      <Ring>
        <Svg width={40} height={40} viewBox={mentors.viewBox} fill="none">
          {mentors.shapes.map(({ d }) => (
            <Path
              key={d}
              d={d}
              stroke="#5BBDF8"
              strokeWidth={mentors.strokeWidth}
              strokeLinecap="round"
              strokeLinejoin="round"
            />
          ))}
        </Svg>
      </Ring>
    ),
    description: 'A curated circle of mentors to guide your path.',
  },
  '1-hour call with the KELO CEO': {
    icon: gift,
    description: 'A private hour about what comes next for you.',
  },
};
const another = { icon: gift, description: 'Keep going to reach the next level.' };

/** What the next level opens. */
export function NextMilestone({ title, level }: { title: string; level: number }) {
  const styles = useStyles();
  const { icon, description } = milestones[title] ?? another;
  return (
    <View style={styles.card}>
      <Text style={styles.kicker}>NEXT MILESTONE</Text>
      <View style={styles.row}>
        {icon}
        <View style={styles.texts}>
          <Text style={styles.title}>{title}</Text>
          <Text style={styles.description}>{description}</Text>
        </View>
      </View>
      <View style={styles.chip}>
        <SdLockIcon size={13} />
        <Text style={styles.chipText}>{`Unlocks at Level ${level}`}</Text>
      </View>
    </View>
  );
}

const useStyles = themed(({ scheme }) => {
  const colors = drawerColors(scheme);
  return {
    card: {
      gap: 12,
      marginTop: 18,
      padding: 16,
      borderWidth: 1,
      borderRadius: 20,
      borderColor: colors.line,
      backgroundColor: colors.box,
    },
    kicker: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 11, letterSpacing: 1.1, color: colors.muted },
    row: { flexDirection: 'row', alignItems: 'center', gap: 14 },
    ring: {
      width: 60,
      height: 60,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderRadius: 30,
      borderColor: 'rgba(46,166,240,0.3)',
      backgroundColor: 'rgba(46,166,240,0.1)',
    },
    score: { width: 60, alignItems: 'center' },
    scoreText: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 19, color: colors.title },
    texts: { flex: 1, gap: 3 },
    title: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 16, lineHeight: 21, color: colors.title },
    description: { fontFamily: FONT_FAMILY_V2.regular, fontSize: 13.5, lineHeight: 19, color: colors.text },
    chip: {
      alignSelf: 'flex-start',
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
      paddingVertical: 6,
      paddingHorizontal: 11,
      borderRadius: 14,
      backgroundColor: colors.box,
    },
    chipText: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 12, color: colors.muted },
  };
});
