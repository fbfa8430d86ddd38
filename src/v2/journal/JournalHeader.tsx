/*
 * Draws the top row of the journal: the title of the day, a button with the month's name and the
 * account button. It keeps no state. The date and the flag for today come in as props, and both
 * presses go straight back to the caller, which opens the calendar or the account. The title
 * trusts isToday and doesn't compare it with the date, so the caller must pass two values that
 * agree.
 */
import { Pressable, Text, View } from 'react-native';

import { LARGEST_TEXT } from '@/defines';
import { ChevronDownIcon } from '@/theme/icons/ProfileIcons';
import { format, parseDateToStringWithFormat } from '@/utils/dateFormat';
import { AccountButton } from '@/v2/growth/AccountButton';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';

type Props = { date: Date; isToday: boolean; onPressMonth: () => void; onPressAvatar: () => void };

export function JournalHeader({ date, isToday, onPressMonth, onPressAvatar }: Props) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  // Used twice, as the visible text and in the button's spoken label, so that the two agree.
  const month = parseDateToStringWithFormat(date, format.month);
  return (
    <View style={styles.row}>
      <Text
        role="heading"
        aria-level={1}
        numberOfLines={1}
        maxFontSizeMultiplier={LARGEST_TEXT}
        style={styles.title}
      >
        {isToday
          ? 'Today'
          : `${parseDateToStringWithFormat(date, format.weekDay)}, ${parseDateToStringWithFormat(date, format.monthDay)}`}
      </Text>
      <Pressable
        role="button"
        aria-label={`${month}, open calendar`}
        hitSlop={6}
        onPress={onPressMonth}
        style={({ pressed }) => [styles.month, pressed && styles.pressed]}
      >
        <Text maxFontSizeMultiplier={LARGEST_TEXT} style={styles.monthName}>
          {month}
        </Text>
        <ChevronDownIcon size={15} color={palette.journalTitle} />
      </Pressable>
      <AccountButton pulseKey={undefined} onPress={onPressAvatar} />
    </View>
  );
}

/**
 * The title takes the free width and is cut to one line, so a long date doesn't push the buttons
 * off the row. The radius of 19 is half the height of 38, which gives the month button round ends.
 */
const useStyles = themed(({ palette, tokens }) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  title: {
    flex: 1,
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: tokens.fsPageTitle,
    letterSpacing: -0.3,
    color: palette.journalTitle,
  },
  month: {
    height: 38,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    paddingLeft: 15,
    paddingRight: 11,
    borderRadius: 19,
    backgroundColor: palette.journalMonthBtnBg,
  },
  monthName: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 14, color: palette.journalTitle },
  pressed: { opacity: 0.6 },
}));
