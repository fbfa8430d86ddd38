/*
 * Fills the slots of `PageHeader` for a form page: a cross or the caller's own element on the
 * left, an optional action button on the right. The component holds no state. The caller passes
 * `disabled` and `isBusy` again on each render, and both feed one flag that blocks the press.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator, Pressable, Text } from 'react-native';

import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { useKitTheme } from '../theme/ThemeProvider';
import { CloseIcon } from './icons';
import { PageHeader } from './PageHeader';

type Props = {
  title: string;
  /**
   * Called by the built-in cross alone. The fallback uses `??`, so a `left` of null still brings
   * the cross, while `false` leaves that side empty.
   */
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
  // A missing action or flag counts as false. Busy blocks the press as well, so a second tap can't
  // send the form twice: `{ isBusy: true }` without `disabled` gives true.
  const isOff = !!action?.disabled || !!action?.isBusy;
  return (
    <PageHeader
      title={title}
      left={
        left ?? (
          <Pressable role="button" aria-label="Close" hitSlop={8} onPress={onClose} style={styles.button}>
            <CloseIcon color={base} width={17} height={17} />
          </Pressable>
        )
      }
      right={
        action && (
          <Pressable
            role="button"
            aria-busy={action.isBusy}
            disabled={isOff}
            hitSlop={8}
            onPress={action.onPress}
            style={({ pressed }) => [styles.button, pressed && styles.pressed]}
          >
            {action.isBusy ? (
              <ActivityIndicator aria-label={action.label} color={primary} />
            ) : (
              <Text style={[styles.action, isOff && styles.off]}>{action.label}</Text>
            )}
          </Pressable>
        )
      }
    />
  );
}

const useStyles = themed((colors) => ({
  button: { minWidth: 56, minHeight: 48, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
  action: { fontFamily: FONTS.semibold, fontSize: 17, color: colors.primary },
  off: { opacity: 0.4 },
}));
