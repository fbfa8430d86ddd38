/*
 * Draws one row with the back button, a crown given by the caller, the fixed title and whatever
 * the caller puts at the right end.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { BackButton } from '@/v2/components/BackButton';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';

/** From the safe area to the end of the row. */
export const HEADER_HEIGHT = 12 + 40;

type Props = { onBack: () => void; crown: ReactNode; /** Stands at the right. */ children?: ReactNode };

/** The head of the survey and of its report. */
export function DiagnosticHeader({ onBack, crown, children }: Props) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  // The 12 added to this inset is the same 12 that HEADER_HEIGHT counts, so the two must change
  // together. With an inset of 47 the row's content begins at 59.
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.row, { paddingTop: top + 12 }]}>
      <View style={styles.back}>
        <BackButton background={palette.diagBackBg} color={palette.diagBackIcon} onPress={onBack} />
      </View>
      {crown}
      <Text role="heading" aria-level={1} numberOfLines={1} style={styles.title}>
        Five Pillar Diagnostic
      </Text>
      {children}
    </View>
  );
}

/**
 * The title takes all the width left over, which pushes the children to the right edge and cuts a
 * long title to its one line.
 */
const useStyles = themed(({ palette }) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 20 },
  back: { marginRight: 4 },
  title: { flex: 1, fontFamily: FONT_FAMILY_V2.semibold, fontSize: 16, color: palette.diagStatement },
}));
