/*
 * A button that asks its owner to read again, either with fixed words or with the sentence about
 * the failure as its text.
 */
import { Pressable } from 'react-native';

import { useAnnounced } from '@/device/announce/useAnnounced';
import { FilledText } from '@/device/text/FilledText';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';

type Props = {
  onPress?: () => void;
  /** Where the sentence that tells of the failure is the button. */
  sentence?: string;
};

/** The way to read once more what could not be read. */
export function TryAgain({ onPress, sentence }: Props) {
  const styles = useStyles();
  // Called without a condition, as hooks must be; without a sentence it gets undefined.
  useAnnounced(sentence);
  return (
    <Pressable
      role="button"
      aria-live={sentence ? 'polite' : undefined}
      hitSlop={8}
      onPress={onPress}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <FilledText style={styles.text}>{sentence ?? 'Try again'}</FilledText>
    </Pressable>
  );
}

/**
 * One line of text needs 21 + 2 × 10 = 41, so `minHeight` brings the button to 44. Two lines need
 * 62, and the button grows with them.
 */
const useStyles = themed(({ palette }) => ({
  button: {
    alignSelf: 'center',
    justifyContent: 'center',
    minHeight: 44,
    paddingVertical: 10,
    paddingHorizontal: 24,
    borderRadius: 22,
    backgroundColor: palette.pathsAllBtnBg,
  },
  pressed: { opacity: 0.6 },
  text: {
    fontFamily: FONT_FAMILY_V2.semibold,
    fontSize: 14.5,
    lineHeight: 21,
    textAlign: 'center',
    color: palette.pathsAllBtnText,
  },
}));
