/*
 * Offers five codes as chips in a row that scrolls sideways. The choice belongs to the parent: a
 * press only reports its code, and the chip lights up once that code comes back as `value`.
 * `useChipRow` receives the layout of the row and of each chip.
 */
import { Pressable, ScrollView, Text, View } from 'react-native';

import { asChosen } from '@/utils/asChosen';
import { useChipRow } from '@/v2/components/useChipRow';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';

/**
 * The code is compared and reported, the label only shown: pressing 'Relationships' reports
 * 'relationship'. The order here is the order on the page.
 */
const options = [
  ['financial', 'Financial'],
  ['intellectual', 'Intellectual'],
  ['emotional', 'Emotional'],
  ['relationship', 'Relationships'],
  ['physical', 'Physical'],
] as const;

/** The page's margin, which the row runs past. */
const INSET = 20;

type Props = { value?: string; onChoose: (code: string) => void };

export function FocusChips({ value, onChoose }: Props) {
  const styles = useStyles();
  const { row, revealChosen, place } = useChipRow(INSET, value);
  return (
    <View style={styles.block}>
      <Text style={styles.label}>Primary focus</Text>
      <ScrollView
        ref={row}
        onLayout={revealChosen}
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.rail}
        contentContainerStyle={styles.chips}
      >
        {options.map(([code, label]) => {
          // With no value, or one that is not listed, no chip is lit.
          const isOn = code === value;
          return (
            <Pressable
              key={code}
              role="button"
              {...asChosen(isOn)}
              onLayout={place(code)}
              onPress={() => onChoose(code)}
              style={[styles.chip, isOn && styles.chipOn]}
            >
              <Text style={[styles.text, isOn && styles.textOn]}>{label}</Text>
            </Pressable>
          );
        })}
      </ScrollView>
    </View>
  );
}

/**
 * The rail's margin of -20 lets chips scroll to the edges of the page, and the padding of 20
 * inside brings the first one back in line with the label. Change both together.
 */
const useStyles = themed(({ palette }) => ({
  block: { gap: 10 },
  label: { fontFamily: FONT_FAMILY_V2.medium, fontSize: 13.5, color: palette.eaLabelText },
  rail: { marginHorizontal: -INSET, flexGrow: 0 },
  chips: { gap: 8, paddingHorizontal: INSET },
  chip: {
    height: 42,
    justifyContent: 'center',
    paddingHorizontal: 17,
    borderWidth: 1,
    borderRadius: 21,
    borderColor: palette.eaSegBorder,
  },
  chipOn: { borderColor: palette.eaSegOnBorder, backgroundColor: palette.eaSegOnBg },
  text: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 14, color: palette.eaSegText },
  textOn: { color: palette.eaSegOnText },
}));
