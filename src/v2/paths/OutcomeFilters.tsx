/*
 * Renders the controls of a filter: a segmented row of levels and a sideways-scrolling row of
 * interest chips, each left out when it has no choices. The component is controlled. It reads what
 * is on from the filter it is given and answers a press with a new filter object, so nothing looks
 * chosen until the caller passes that object back in.
 */
import { useRef } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';

import type { PillarExpertise } from '@/defines';
import { useMouseDrag } from '@/device/scrolling/useMouseDrag';
import { asChosen } from '@/utils/asChosen';
import { toggled } from '@/utils/toggled';
import { OUTCOME_LEVELS } from '@/v2/catalogue/pathFilters';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { RING_ROOM } from '@/v2/theme/focusRing';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { LevelDots } from './LevelDots';
import type { OutcomeFilter } from './outcomeBrowser';

/**
 * Typed as a full record, so a new expertise without a label fails to compile.
 */
const LEVEL_LABELS: Record<PillarExpertise, string> = {
  beginner: 'Beginner',
  advanced: 'Advanced',
  expert: 'Expert',
};

type Props = {
  /** What there is to choose from. */
  choices: OutcomeFilter;
  /**
   * What is on now. It has the same shape as the choices, and a button is drawn as on when its
   * value is in the matching list.
   */
  filter: OutcomeFilter;
  /**
   * Gets a whole filter, not a change: the pressed group's list is replaced and the other group's
   * is carried over.
   */
  onChange: (filter: OutcomeFilter) => void;
};

export function OutcomeFilters({ choices, filter, onChange }: Props) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  const row = useRef<ScrollView>(null);
  // The hook is called even without a chip row, since hooks can't be conditional. The ref is null
  // as long as there are no interests, and the last argument turns true in the render that mounts
  // the ScrollView.
  useMouseDrag(row, 1, choices.interests.length > 0);
  return (
    <>
      {choices.levels.length > 0 && (
        <View style={styles.segments}>
          {choices.levels.map((level) => {
            // The dots count a level's place in the full OUTCOME_LEVELS, from 1, so the level at
            // index 2 gets 3 dots. Using the index within the choices instead would change a
            // level's dots whenever another level isn't on offer.
            const isOn = filter.levels.includes(level);
            return (
              <Pressable
                key={level}
                role="button"
                {...asChosen(isOn)}
                onPress={() => onChange({ ...filter, levels: toggled(filter.levels, level) })}
                style={[styles.segment, isOn && styles.segmentOn]}
              >
                <LevelDots
                  count={OUTCOME_LEVELS.indexOf(level) + 1}
                  color={isOn ? palette.ocSegBtnOnText : palette.ocDot}
                />
                <Text numberOfLines={1} style={[styles.level, isOn && styles.levelOn]}>
                  {LEVEL_LABELS[level]}
                </Text>
              </Pressable>
            );
          })}
        </View>
      )}
      {choices.interests.length > 0 && (
        <ScrollView
          ref={row}
          horizontal
          showsHorizontalScrollIndicator={false}
          style={styles.row}
          contentContainerStyle={styles.chips}
        >
          {choices.interests.map((interest) => {
            // The hit slop makes a chip's touch area 38 + 2 × 4 = 46 high. Sideways, the 4 of two
            // neighbors just fill the gap of 8 between them, so a larger slop would make their
            // areas overlap.
            const isOn = filter.interests.includes(interest);
            return (
              <Pressable
                key={interest}
                role="button"
                {...asChosen(isOn)}
                hitSlop={4}
                onPress={() => onChange({ ...filter, interests: toggled(filter.interests, interest) })}
                style={[styles.chip, isOn && styles.chipOn]}
              >
                <Text style={[styles.interest, isOn && styles.interestOn]}>{interest}</Text>
              </Pressable>
            );
          })}
        </ScrollView>
      )}
    </>
  );
}

/**
 * The row's negative margin and the chips' padding cancel out: with a cardMx of 20, the row
 * reaches 20 past its parent on both sides, yet the first chip still starts in line with the
 * segments. Without flexGrow 0 the ScrollView could take up spare height.
 */
const useStyles = themed(({ palette, tokens }) => ({
  segments: {
    flexDirection: 'row',
    gap: 4,
    marginBottom: 14,
    padding: 4,
    borderWidth: 1,
    borderRadius: 18,
    borderColor: palette.ocSegBorder,
    backgroundColor: palette.ocSegBg,
  },
  segment: {
    flex: 1,
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    borderRadius: 14,
  },
  segmentOn: { backgroundColor: palette.ocSegBtnOnBg },
  level: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 13.5, color: palette.ocSegBtnText },
  levelOn: { color: palette.ocSegBtnOnText },
  // The chips run to the page's edges.
  row: { ...RING_ROOM, flexGrow: 0, marginHorizontal: -tokens.cardMx },
  chips: { gap: 8, paddingHorizontal: tokens.cardMx },
  chip: {
    height: 38,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: 19,
    backgroundColor: palette.ocChipBg,
  },
  chipOn: { backgroundColor: palette.ocChipOnBg },
  interest: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 14, color: palette.ocChipText },
  interestOn: { color: palette.ocChipOnText },
}));
