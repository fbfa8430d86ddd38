/*
 * Draws three blocks of a shimmering bar above three ruled lines, in place of the questions while
 * they load.
 */
import { View } from 'react-native';

import { Shimmer } from '@/device/shimmer/Shimmer';
import { asLoading } from '@/utils/asLoading';
import { themed } from '@/v2/theme/themed';

/** The lines of the day that is on its way. */
export function JournalSkeleton() {
  const styles = useStyles();
  return (
    <View {...asLoading()}>
      {[0, 1, 2].map((block) => (
        <View key={block} style={block > 0 && styles.next}>
          <Shimmer style={styles.question} />
          {[0, 1, 2].map((line) => (
            <View key={line} style={styles.line} />
          ))}
        </View>
      ))}
    </View>
  );
}

/**
 * The sizes follow the real card: the bar takes 15 + 2 × 4 = 23, the line height of a question in
 * QuestionBlock, and a line is 46 high like a row of LineInput. Change them together, or the page
 * jumps when the questions arrive.
 */
const useStyles = themed(({ palette }) => ({
  next: { marginTop: 47 },
  question: { width: '62%', height: 15, marginVertical: 4, borderRadius: 8 },
  line: { height: 46, borderBottomWidth: 1, borderBottomColor: palette.journalLineBorder },
}));
