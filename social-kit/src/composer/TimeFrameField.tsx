/*
 * Shows the chosen number of days in a field that opens a sheet with a list to choose from. The
 * number itself belongs to the caller and comes back through `days`; only whether the sheet is
 * open is kept here. A press on a row reports the choice through `onChange` and closes the sheet,
 * while closing the sheet in another way reports nothing.
 */
import { useState } from 'react';
import { Pressable, ScrollView, Text } from 'react-native';

import { asChosen } from '@/utils/asChosen';
import { ChoiceField } from '../elements/ChoiceField';
import { KitIcon } from '../elements/KitIcon';
import { Sheet } from '../elements/Sheet';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { useKitTheme } from '../theme/ThemeProvider';
import { MOST_DAYS } from './pollDraft';

const title = 'Choose time frame';
/**
 * The index starts at 0, so one is added: the list runs from 1 to `MOST_DAYS`, both included.
 */
const choices = Array.from({ length: MOST_DAYS }, (_, index) => index + 1);
const labelOf = (days: number) => `${days} days`;

type Props = { days?: number; onChange: (days?: number) => void };

/** After how many days a poll closes. Who chooses the same again chooses none. */
export function TimeFrameField({ days, onChange }: Props) {
  const styles = useStyles();
  const { baseShade1 } = useKitTheme();
  const [isOpen, setOpen] = useState(false);

  function choose(chosen: number) {
    // With 7 chosen, pressing 7 gives `undefined` and pressing 3 gives 3. This is the only way
    // back to no time frame, as the list has no row for it.
    onChange(chosen === days ? undefined : chosen);
    setOpen(false);
  }
  return (
    <>
      <ChoiceField
        value={days ? labelOf(days) : undefined}
        placeholder={title}
        arrow={<KitIcon name="arrowDown" color={baseShade1} width={14} height={9} />}
        onPress={() => setOpen(true)}
      />
      <Sheet isOpen={isOpen} onClose={() => setOpen(false)} label={title}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        <ScrollView style={styles.list}>
          {choices.map((choice) => (
            <Pressable
              key={choice}
              role="button"
              {...asChosen(choice === days)}
              onPress={() => choose(choice)}
              style={({ pressed }) => [styles.row, pressed && styles.pressed]}
            >
              <Text style={[styles.text, choice === days && styles.chosen]}>{labelOf(choice)}</Text>
            </Pressable>
          ))}
        </ScrollView>
      </Sheet>
    </>
  );
}

/**
 * The list is at most 260 high and a row at least 48, so about five rows show at once and the
 * others are reached by scrolling.
 */
const useStyles = themed((colors) => ({
  pressed: { opacity: 0.6 },
  text: { fontFamily: FONTS.regular, fontSize: 16, color: colors.base },
  chosen: { fontFamily: FONTS.semibold, color: colors.primary },
  title: {
    paddingHorizontal: 20,
    paddingBottom: 8,
    fontFamily: FONTS.semibold,
    fontSize: 17,
    color: colors.base,
  },
  list: { maxHeight: 260 },
  row: { minHeight: 48, justifyContent: 'center', paddingHorizontal: 20 },
}));
