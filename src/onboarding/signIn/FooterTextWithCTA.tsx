import type { PropsWithChildren } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { loginHitSlops, loginStyles } from './LoginComponents';

type Props = PropsWithChildren<{
  /** Ends in a blank: the highlighted words follow at once. */
  text: string;
  textHighlight: string;
  onPress: () => void;
}>;

export function FooterTextWithCTA({ text, textHighlight, onPress, children }: Props) {
  return (
    <View>
      <View style={loginStyles.footerTextRow}>
        <Text style={loginStyles.footerText}>{text}</Text>
        <Pressable role="button" hitSlop={loginHitSlops.loginButton} onPress={onPress} style={styles.reach}>
          <Text style={[loginStyles.footerText, loginStyles.footerTextHighlight]}>{textHighlight}</Text>
        </Pressable>
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  // The touch area grows upwards only, because other links may follow below.
  reach: { marginTop: -16, paddingTop: 16 },
});
