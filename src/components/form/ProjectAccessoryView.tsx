/*
 * Renders two arrows that move the focus between fields, and a button for the form's action. The
 * bar doesn't know the order of the fields: the caller passes the neighbours of the focused one,
 * as `useProjectAccessoryView` works them out. After an arrow is pressed, `onFocus` names the new
 * field, so that the caller can pass that field's neighbours next.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { KeyboardBar } from '@/device/scrolling/KeyboardBar';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';
import type { InputRef } from './ProjectTextInput';

/**
 * Extends the touch area by 12 on each side, so an arrow of 16 by 16 can be hit within 40 by 40.
 */
export const hitSlop = { top: 12, bottom: 12, left: 12, right: 12 };

type Props = {
  actionText?: string;
  onCallToAction: () => void;
  /**
   * Where one neighbour is missing, its arrow stays in place, faded and disabled, so the other
   * doesn't shift. Where both are missing, the arrows are left out.
   */
  leftInputRef?: InputRef;
  rightInputRef?: InputRef;
  onFocus?: (input?: InputRef) => void;
  isActionEnabled: boolean;
};

/** The bar on top of the keyboard: to the field before, to the next one, and the form's action. */
export function ProjectAccessoryView({
  actionText,
  onCallToAction,
  leftInputRef,
  rightInputRef,
  onFocus,
  isActionEnabled,
}: Props) {
  const arrowTo = (input: InputRef | undefined, label: string, path: string) => (
    <Pressable
      role="button"
      aria-label={label}
      disabled={!input}
      hitSlop={hitSlop}
      style={!input && styles.faded}
      onPress={() => {
        input?.current?.focus();
        // With `useProjectAccessoryView` and three fields, going on from the second makes the
        // third the focused one. It has no field after it, so the right arrow is then disabled.
        onFocus?.(input);
      }}
    >
      <Svg width={16} height={16} viewBox="0 0 16 16" fill="none">
        <Path d={path} stroke="white" strokeWidth={2} strokeLinecap="round" strokeLinejoin="round" />
      </Svg>
    </Pressable>
  );
  return (
    <KeyboardBar>
      <View style={styles.bar}>
        {(leftInputRef || rightInputRef) && (
          <View style={styles.arrows}>
            {arrowTo(leftInputRef, 'Previous field', 'M11 2L5 8l6 6')}
            {arrowTo(rightInputRef, 'Next field', 'M5 2l6 6-6 6')}
          </View>
        )}
        <Pressable role="button" disabled={!isActionEnabled} hitSlop={hitSlop} onPress={onCallToAction}>
          <Text style={[styles.action, !isActionEnabled && styles.disabled]}>{actionText || 'Submit'}</Text>
        </Pressable>
      </View>
    </KeyboardBar>
  );
}

/**
 * The arrows take up the free width and so push the action to the right. Without them,
 * `justifyContent` keeps it there.
 */
const styles = StyleSheet.create({
  bar: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingHorizontal: 16,
    backgroundColor: COLORS.greys.veryDark,
  },
  arrows: { flex: 1, flexDirection: 'row', gap: 24 },
  faded: { opacity: 0.3 },
  action: { ...font.paragraphBold, color: COLORS.white },
  disabled: { color: COLORS.greys.prettyDark },
});
