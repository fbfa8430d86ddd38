/*
 * Offers two buttons for the earlier check-in to compare with, and reports the pressed one to the
 * parent, which holds the choice. The snapshot decides which of them can be pressed.
 */
import { Pressable, Text, View } from 'react-native';

import { asChosen } from '@/utils/asChosen';
import type { DiagSnapshot } from '@/v2/lib/diagnostic/history';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import type { ComparePeriod } from './StandingBlock';

type Props = { snap: DiagSnapshot; variant: ComparePeriod; onChange: (variant: ComparePeriod) => void };

/** Which earlier check-in the page compares with. */
export function CompareToggle({ snap, variant, onChange }: Props) {
  const styles = useStyles();
  const { prev, prevQ, prevIsLastQuarter, yearAgo } = snap;
  // The earlier check-in may lie further back than one quarter, and then the label names its
  // quarter. Without any earlier one the usual label stays, on a disabled button.
  const options = [
    {
      value: 'quarter',
      label: !prev || prevIsLastQuarter ? 'vs last quarter' : `vs ${prevQ}`,
      isThere: !!prev,
    },
    { value: 'year', label: 'vs 1 year ago', isThere: !!yearAgo },
  ] as const;
  return (
    <View style={styles.toggle}>
      {options.map(({ value, label, isThere }) => {
        // A choice without data isn't shown as chosen: with the variant at 'year' and no check-in
        // a year ago, neither button is marked.
        const isSelected = isThere && value === variant;
        return (
          <Pressable
            key={value}
            role="button"
            {...asChosen(isSelected)}
            aria-disabled={!isThere}
            disabled={!isThere}
            hitSlop={{ top: 8, bottom: 8 }}
            onPress={() => onChange(value)}
            style={[styles.option, isSelected && styles.selected, !isThere && styles.missing]}
          >
            <Text style={[styles.label, isSelected && styles.selectedLabel]}>{label}</Text>
          </Pressable>
        );
      })}
    </View>
  );
}

/**
 * The outer radius of 16 is the option's 13 plus the padding of 2 and the border of 1, so both
 * curves run parallel.
 */
const useStyles = themed(({ palette, tokens }) => ({
  toggle: {
    flexDirection: 'row',
    padding: 2,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: palette.rpGtBorder,
    backgroundColor: palette.rpGtBg,
  },
  option: { height: 26, justifyContent: 'center', paddingHorizontal: 10, borderRadius: 13 },
  selected: { backgroundColor: palette.rpSecHead },
  missing: { opacity: 0.45 },
  label: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: tokens.rpMicro, color: palette.rpGtText },
  selectedLabel: { color: palette.diagBg },
}));
