import { useState, type PropsWithChildren } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

type Props = PropsWithChildren<{ label: string; onPress?: () => void; style?: StyleProp<ViewStyle> }>;

/**
 * A card that is pressed as a whole and holds buttons of its own. No button may lie in another, so the card's own
 * lies beneath its content: what is only looked at gets `pointerEvents: 'none'`.
 */
export function PressCard({ label, onPress, style, children }: Props) {
  const [isPressed, setIsPressed] = useState(false);
  return (
    <View style={[style, isPressed && styles.pressed]}>
      {onPress && (
        <Pressable
          role="button"
          aria-label={label}
          onPress={onPress}
          onPressIn={() => setIsPressed(true)}
          onPressOut={() => setIsPressed(false)}
          style={StyleSheet.absoluteFill}
        />
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ pressed: { opacity: 0.7 } });
