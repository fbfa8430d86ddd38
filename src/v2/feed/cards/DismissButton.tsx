import { useState } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';

import { tagStyles } from './SwipeTag';

/** Sends a card away, for members who use the keyboard and can't swipe. It shows only while it has the focus. */
export function DismissButton({ onPress }: { onPress: () => void }) {
  const [isShown, setShown] = useState(false);
  return (
    <Pressable
      role="button"
      onFocus={() => setShown(true)}
      onBlur={() => setShown(false)}
      onPress={onPress}
      style={[styles.button, !isShown && styles.unseen]}
    >
      <Text style={[tagStyles.tag, tagStyles.dismissed]}>Not interested</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { position: 'absolute', top: '50%', alignSelf: 'center', marginTop: -22, borderRadius: 16 },
  unseen: { opacity: 0, pointerEvents: 'none' },
});
