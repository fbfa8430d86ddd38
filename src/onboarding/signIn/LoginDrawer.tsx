/*
 * Offers the social sign-ins, sign-up by e-mail and the log-in form. A social button hands its
 * method to the shared handler, and the sheet takes no further part in the outcome. The two ways
 * to a form use `replace`, which takes the sheet off the stack, so going back from the form leads
 * to what lay beneath the sheet and not to the sheet itself.
 */
import { StyleSheet, Text, View } from 'react-native';

import { SmallModalWrapper } from '@/components/SmallModalWrapper';
import type { OnboardingScreenProps } from '@/navigation/routes';
import { COLORS } from '@/theme/colors';
import { DefaultBackground } from '@/theme/DefaultBackground';
import { CHIN_HEIGHT_TRIMMED_STRICT } from '@/theme/layout';
import { font } from '@/theme/text';
import { FooterTextWithCTA } from './FooterTextWithCTA';
import { EmailLogo } from './logos';
import { drawerPicture } from './pictures';
import { SocialLoginButton } from './SocialLoginButton';
import { socialMethods } from './socialMethods';
import { TermsAndPolicyText } from './TermsAndPolicyText';
import { useSocialLoginHandler } from './useSocialLoginHandler';

/** The ways to join, in a sheet over the intro. */
export function LoginDrawer({ navigation }: OnboardingScreenProps<'LoginDrawer'>) {
  // One function serves all the methods. `LoginSignup` gets its own from the same hook, so a
  // change there touches both screens.
  const socialLogin = useSocialLoginHandler();
  // `method` is both the React key and part of the visible text, so its values have to be unique
  // and readable. The terms are passed as children, which places them under the log-in link.
  return (
    <SmallModalWrapper navigation={navigation} style="black">
      <DefaultBackground backgroundImageSource={drawerPicture} fit="fill" />
      <View style={styles.column}>
        <View style={styles.words}>
          <Text role="heading" aria-level={1} style={styles.title}>
            Let&apos;s get you in
          </Text>
          <Text style={styles.subtitle}>Choose how you want to join</Text>
        </View>
        {socialMethods.map(({ method, Logo }) => (
          <SocialLoginButton
            key={method}
            Logo={Logo}
            text={`Continue with ${method}`}
            onPress={() => socialLogin(method)}
          />
        ))}
        <SocialLoginButton
          Logo={EmailLogo}
          text="Continue with Email"
          onPress={() => navigation.replace('LoginSignup')}
        />
        <View style={styles.footer}>
          <FooterTextWithCTA
            text="Already a member? "
            textHighlight="Log in"
            onPress={() => navigation.replace('LoginExistingAccount')}
          >
            <View style={styles.terms}>
              <TermsAndPolicyText />
            </View>
          </FooterTextWithCTA>
        </View>
      </View>
    </SmallModalWrapper>
  );
}

/**
 * The column is centred and stops at 448. Its bottom padding is 20 without a chin height, and 54
 * with one of 34.
 */
const styles = StyleSheet.create({
  column: {
    width: '100%',
    maxWidth: 448,
    alignSelf: 'center',
    alignItems: 'center',
    paddingHorizontal: 24,
    paddingBottom: (CHIN_HEIGHT_TRIMMED_STRICT ?? 0) + 20,
  },
  words: { marginTop: 32, marginBottom: 28, gap: 6, alignItems: 'center' },
  title: { ...font.h2Bold, color: COLORS.blues.veryDark },
  subtitle: { ...font.smallBold, letterSpacing: 0.2, color: COLORS.black },
  footer: { marginTop: 16 },
  terms: { marginTop: 4 },
});
