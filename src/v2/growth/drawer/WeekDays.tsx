import { Text, View } from 'react-native';

import { useToday } from '@/hooks/useToday';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { drawerColors, GOLD } from './drawerColors';

const LETTERS = ['M', 'T', 'W', 'T', 'F', 'S', 'S'];
const NAMES = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'];

/** The days of this week on which a session was finished, Monday first. */
export function WeekDays({ days }: { days?: readonly { hasSession: boolean }[] }) {
  const styles = useStyles();
  const today = (new Date(useToday()).getDay() + 6) % 7;
  return (
    <View style={styles.row}>
      {LETTERS.map((letter, index) => {
        const isDone = !!days?.[index]?.hasSession;
        const isToday = index === today;
        return (
          <View key={index} style={styles.day}>
            <View
              accessible
              role="img"
              aria-label={`${NAMES[index]}${isDone ? ', session finished' : ''}`}
              style={[styles.circle, isToday && styles.today, isDone && styles.done]}
            >
              <Text style={[styles.letter, isToday && styles.todayLetter, isDone && styles.doneLetter]}>
                {letter}
              </Text>
            </View>
            {isToday && <View style={styles.bar} />}
          </View>
        );
      })}
    </View>
  );
}

const useStyles = themed(({ scheme, bucket }) => {
  const colors = drawerColors(scheme);
  const size = bucket === 'compact' ? 31 : 38;
  return {
    row: { flexDirection: 'row', justifyContent: 'space-between', gap: 3 },
    // On upright tablets the box is narrower than seven whole circles.
    day: { flex: 1, maxWidth: size, alignItems: 'center', gap: 6 },
    circle: {
      width: '100%',
      aspectRatio: 1,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1.5,
      borderRadius: size / 2,
      borderColor: colors.line,
    },
    today: { borderWidth: 2, borderColor: GOLD },
    done: { borderColor: GOLD, backgroundColor: GOLD },
    letter: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 14, color: colors.muted },
    todayLetter: { color: colors.gold },
    doneLetter: { color: '#FFFFFF' },
    bar: { width: 14, height: 3, borderRadius: 2, backgroundColor: GOLD },
  };
});
