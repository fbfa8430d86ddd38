import { Pressable, Text, View } from 'react-native';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';

type Props = { label: string; onBack?: () => void };

/** Stands for a screen that is still being made. */
export function PlaceholderScreen({ label, onBack }: Props) {
  const styles = useStyles();
  return (
    <View style={styles.screen}>
      <Text style={styles.line}>{`${label} — coming soon`}</Text>
      {onBack && (
        <Pressable role="button" onPress={onBack} style={styles.back}>
          <Text style={styles.backText}>Back</Text>
        </Pressable>
      )}
    </View>
  );
}

const useStyles = themed(({ palette }) => ({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 20,
    backgroundColor: palette.screenBg,
  },
  line: { fontFamily: FONT_FAMILY_V2.medium, fontSize: 16, color: palette.cardMembers },
  back: {
    paddingVertical: 11,
    paddingHorizontal: 26,
    borderRadius: 22,
    backgroundColor: palette.pathsAllBtnBg,
  },
  backText: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 14, color: palette.pathsAllBtnText },
}));
