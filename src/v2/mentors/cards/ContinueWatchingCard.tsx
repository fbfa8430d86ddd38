/*
 * Shows one started or finished course as a pressable card, with a picture, a progress bar and two
 * lines of text. The mentor comes from the caller or, failing that, from the samples by the
 * entry's index. The completed flag switches the wording of the chip, of the line below and of the
 * label for screen readers together.
 */
import { memo } from 'react';
import { Pressable, Text, View } from 'react-native';

import type { MentorCardModel } from '@/contexts/ShellContext';
import { PlayIcon } from '@/theme/icons/LineIcons';
import { mentorPicture } from '@/v2/catalogue/mentorLookups';
import type { ContinueWatchingCardModel } from '@/v2/catalogue/types';
import { MentorPicture } from '@/v2/components/MentorPicture';
import { MENTORS } from '@/v2/samples/mentorSeeds';
import { COLORS_V2, FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useContinueCardWidth } from './continueCardSize';

type Props = {
  entry: ContinueWatchingCardModel;
  mentor?: MentorCardModel;
  /**
   * The handler gets the entry, so one function can serve a whole row of cards. With a new
   * function on each render, memo would not spare any redrawing.
   */
  onPress: (entry: ContinueWatchingCardModel) => void;
};

/** A course that the member began, or finished. */
export const ContinueWatchingCard = memo(function ContinueWatchingCard({ entry, mentor, onPress }: Props) {
  // The hooks must stay above the early return, because React needs them called in the same order
  // on each render.
  const styles = useStyles();
  const width = useContinueCardWidth();
  // An index outside the samples gives undefined, and then the card draws nothing.
  const shown = mentor ?? MENTORS[entry.mentorIndex];
  if (!shown) return null;
  const { pct, completed, lessonsLeft } = entry;
  const action = completed ? 'Watch Again' : 'Resume';
  // "Completed" stands alone, while a percentage is followed by " complete" both on screen and in
  // the label: 40 gives "40% complete".
  const progress = completed ? 'Completed' : `${pct}%`;
  // The picture's height follows from the card's width at 1.6 to 1, so a card of 250 has a picture
  // of 156. The bar limits pct to 0 to 100, as a width outside that range would not fit the track.
  return (
    <Pressable
      role="button"
      aria-label={`${action}: ${shown.name}, ${progress}${completed ? '' : ' complete'}, ${lessonsLeft}`}
      onPress={() => onPress(entry)}
      style={({ pressed }) => [styles.card, { width }, pressed && styles.pressed]}
    >
      <View style={[styles.thumb, { height: Math.round(width / 1.6) }]}>
        <MentorPicture uri={mentorPicture(shown)} style={styles.picture} />
        <View style={styles.badge}>
          <PlayIcon size={16} />
        </View>
        <Text style={styles.chip}>{action}</Text>
        <View style={styles.track}>
          <View style={[styles.fill, { width: `${Math.min(100, Math.max(0, pct))}%` }]} />
        </View>
      </View>
      <Text numberOfLines={1} style={styles.name}>
        {shown.name}
      </Text>
      <Text numberOfLines={1} style={styles.meta}>
        <Text style={styles.accent}>{progress}</Text>
        {`${completed ? '' : ' complete'} · ${lessonsLeft}`}
      </Text>
    </Pressable>
  );
});

/**
 * The badge is centred by putting its corner at 50% and pulling it back by half of its 44. The
 * thumb clips its content, which rounds the ends of the track at the bottom. In the chip
 * lineHeight equals height, so the text sits in the middle; the two must change together.
 */
const useStyles = themed(({ palette }) => ({
  card: { borderRadius: 16 },
  pressed: { opacity: 0.8 },
  thumb: { borderRadius: 16, overflow: 'hidden', backgroundColor: '#0E1D2D' },
  picture: { width: '100%', height: '100%' },
  badge: {
    position: 'absolute',
    top: '50%',
    left: '50%',
    width: 44,
    height: 44,
    marginTop: -22,
    marginLeft: -22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: 'rgba(6,14,24,0.55)',
  },
  chip: {
    position: 'absolute',
    top: 10,
    left: 10,
    height: 24,
    paddingHorizontal: 9,
    borderRadius: 8,
    overflow: 'hidden',
    fontFamily: FONT_FAMILY_V2.semibold,
    fontSize: 11.5,
    lineHeight: 24,
    color: '#FFFFFF',
    backgroundColor: 'rgba(6,14,24,0.72)',
  },
  track: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 5,
    backgroundColor: 'rgba(255,255,255,0.28)',
  },
  fill: { height: '100%', backgroundColor: COLORS_V2.blue },
  name: { marginTop: 12, fontFamily: FONT_FAMILY_V2.semibold, fontSize: 15, color: palette.mentorsCwName },
  meta: { marginTop: 5, fontFamily: FONT_FAMILY_V2.regular, fontSize: 13, color: palette.mentorsCwMeta },
  accent: { fontFamily: FONT_FAMILY_V2.semibold, color: COLORS_V2.blue },
}));
