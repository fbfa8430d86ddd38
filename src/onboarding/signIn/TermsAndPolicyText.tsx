/*
 * Shows the sentence about agreeing to the terms and the privacy policy, with both titles as links
 * that open `ProjectWebView`. The sentence is built from separate pieces in a wrapping row, so
 * each link has its own press area, and the spaces between words must be part of the plain pieces.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useNavigation } from '@react-navigation/native';

import {
  PRIVACY_POLICY_TITLE,
  PRIVACY_POLICY_URL,
  TERMS_AND_CONDITIONS_TITLE,
  TERMS_AND_CONDITIONS_URL,
} from '@/defines';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';
import { loginHitSlops } from './LoginComponents';

/**
 * Switches off both links together, while their colours stay the same.
 */
export function TermsAndPolicyText({ disabled }: { disabled?: boolean }) {
  const navigation = useNavigation();
  // The title serves twice: as the text of the link and as a parameter of the screen it opens.
  const linkTo = (title: string, url: string) => (
    <Pressable
      role="link"
      disabled={disabled}
      hitSlop={loginHitSlops.termsAndPolicyButton}
      onPress={() => navigation.navigate('ProjectWebView', { title, url })}
    >
      <Text style={[styles.text, styles.link]}>{title}</Text>
    </Pressable>
  );
  return (
    <View style={styles.container}>
      <Text style={styles.text}>By continuing you agree to Kelo&apos;s </Text>
      {linkTo(TERMS_AND_CONDITIONS_TITLE, TERMS_AND_CONDITIONS_URL)}
      <Text style={styles.text}> and </Text>
      {linkTo(PRIVACY_POLICY_TITLE, PRIVACY_POLICY_URL)}
    </View>
  );
}

const styles = StyleSheet.create({
  container: {
    width: 272,
    alignSelf: 'center',
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
  },
  text: { ...font.small, textAlign: 'center', color: COLORS.white },
  link: { color: COLORS.greys.darker },
});
