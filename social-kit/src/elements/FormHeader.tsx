import type { ReactNode } from 'react';
import { ActivityIndicator, Pressable, Text, View } from 'react-native';

import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { useKitTheme } from '../theme/ThemeProvider';
import { CloseIcon } from './icons';

type Props = {
  title: string;
  onClose?: () => void;
  /** In the place of the cross. */
  left?: ReactNode;
  /** What the page is for: "Post", "Save", "Done". */
  action?: { label: string; onPress: () => void; disabled?: boolean; isBusy?: boolean };
};

/** The top of a page on which something is written or chosen. */
export function FormHeader({ title, onClose, left, action }: Props) {
  const styles = useStyles();
  const { base, primary } = useKitTheme();
  const isOff = !action || !!action.disabled || !!action.isBusy;
  return (
    <View style={styles.row}>
      {left ? (
        <View style={styles.left}>{left}</View>
      ) : (
        <Pressable role="button" aria-label="Close" hitSlop={8} onPress={onClose} style={styles.side}>
          <CloseIcon color={base} width={17} height={17} />
        </Pressable>
      )}
      <Text role="heading" aria-level={1} numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      <Pressable
        role="button"
        aria-hidden={!action}
        aria-busy={action?.isBusy}
        disabled={isOff}
        hitSlop={8}
        onPress={action?.onPress}
        style={({ pressed }) => [styles.side, pressed && styles.pressed]}
      >
        {action?.isBusy ? (
          <ActivityIndicator aria-label={action.label} color={primary} />
        ) : (
          <Text style={[styles.action, isOff && styles.off]}>{action?.label}</Text>
        )}
      </Pressable>
    </View>
  );
}

const useStyles = themed((colors) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 4,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  side: { minWidth: 56, minHeight: 48, alignItems: 'center', justifyContent: 'center' },
  left: { minWidth: 56, alignItems: 'flex-start' },
  pressed: { opacity: 0.6 },
  title: { flex: 1, fontFamily: FONTS.semibold, fontSize: 17, textAlign: 'center', color: colors.base },
  action: { fontFamily: FONTS.semibold, fontSize: 17, color: colors.primary },
  off: { opacity: 0.4 },
}));
