/*
 * Puts the shared text input into a bordered frame and shows an error beneath it. The parent holds
 * the value, and the remaining input props pass through.
 */
import { Text, View, type TextInputProps } from 'react-native';

import { MarkedInput } from '@/device/text/MarkedInput';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { useKitTheme } from '../theme/ThemeProvider';

type Props = Omit<TextInputProps, 'style' | 'value'> & {
  value: string;
  /** What is wrong with it. */
  error?: string;
};

/** A framed field. One of several lines grows with its text. */
export function TextField({ error, ...input }: Props) {
  const styles = useStyles();
  const { baseShade2 } = useKitTheme();
  // The label and the placeholder colour stand before the spread, so a caller can replace them;
  // what follows the spread cannot be replaced. An empty error counts as none: no coloured border
  // and no alert.
  return (
    <View style={styles.column}>
      <View style={[styles.frame, !!error && styles.wrong]}>
        <MarkedInput
          aria-label={input.placeholder}
          placeholderTextColor={baseShade2}
          {...input}
          marks={[]}
          markStyle={{}}
          maxHeight={300}
          style={styles.text}
        />
      </View>
      {!!error && (
        <Text role="alert" style={styles.error}>
          {error}
        </Text>
      )}
    </View>
  );
}

/**
 * One line of text needs 46 (24 + 2 × 11), so the minimum of 48 decides; two lines need 70, and
 * the text decides.
 */
const useStyles = themed((colors) => ({
  column: { flex: 1, gap: 6 },
  frame: { borderWidth: 1, borderRadius: 12, borderColor: colors.line, overflow: 'hidden' },
  wrong: { borderColor: colors.alert },
  text: {
    minHeight: 48,
    paddingVertical: 11,
    paddingHorizontal: 14,
    fontFamily: FONTS.regular,
    fontSize: 16,
    lineHeight: 24,
    textAlignVertical: 'top',
    color: colors.base,
  },
  error: { fontFamily: FONTS.regular, fontSize: 14, color: colors.alert },
}));
