/*
 * Wraps its children in a pressable with an accessible name and an optional expanded state.
 */
import type { ReactNode, Ref } from 'react';
import { Pressable, type View } from 'react-native';

import { useRoundStyles } from './useRoundStyles';

type Props = {
  /**
   * Ends at the Pressable's view, which lets `CreateMenu` measure where the button stands.
   */
  ref?: Ref<View>;
  /**
   * Needed because the children may be a mere icon, which gives a screen reader nothing to say.
   */
  label: string;
  testID?: string;
  /**
   * Leave it out for a button that opens nothing, so that no collapsed state is announced.
   */
  isExpanded?: boolean;
  onPress: () => void;
  children: ReactNode;
};

/** A button of the home page's header. */
export function RoundButton({ ref, label, testID, isExpanded, onPress, children }: Props) {
  const styles = useRoundStyles();
  return (
    <Pressable
      ref={ref}
      role="button"
      aria-label={label}
      aria-expanded={isExpanded}
      testID={testID}
      hitSlop={4}
      onPress={onPress}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      {children}
    </Pressable>
  );
}
