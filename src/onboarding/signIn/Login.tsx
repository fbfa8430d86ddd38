/*
 * Shows the intro: a picture, a title over it and two ways onwards. The main button opens the
 * drawer with the ways to join, and the link below it goes straight to the log-in form. Title,
 * picture and button text come from remote config and are read once, when the screen mounts. The
 * size of the screen decides the title's components and the picture's place.
 */
import { use, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ProjectScreenContainer } from '@/components/frame/ProjectScreenContainer';
import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { RemoteConfigContext } from '@/contexts/RemoteConfigContext';
import { useNoWayBack } from '@/device/back';
import { Picture } from '@/device/pictures/Picture';
import type { OnboardingScreenProps } from '@/navigation/routes';
import { RemoteConfigText } from '@/onboarding/kit/RemoteConfigText';
import { FIREBASE_EVENTS } from '@/providers/AnalyticsProvider/defines';
import { DefaultBackground } from '@/theme/DefaultBackground';
import { CHIN_HEIGHT_TRIMMED_STRICT, SCREEN_HEIGHT, SCREEN_WIDTH } from '@/theme/layout';
import { FooterButton } from './FooterButton';
import { FooterTextWithCTA } from './FooterTextWithCTA';
import { LoginComponents } from './LoginComponents';
import { introPicture } from './pictures';
import { SlowApproach } from './SlowApproach';

/**
 * A width of exactly 320 counts as narrow. The side paddings of 24 leave 272 there, in which a
 * title of 255 fits but one of 300 wouldn't.
 */
const isNarrow = SCREEN_WIDTH <= 320;
/**
 * At 740 the picture keeps its place. Below that, `raised` comes after `absoluteFill` in the style
 * list and so overrides its `top` of 0; a false entry in such a list is ignored.
 */
const isShort = SCREEN_HEIGHT < 740;

/** The first thing that a signed-out person sees. */
export function Login({ navigation }: OnboardingScreenProps<'Login'>) {
  const { getValue } = use(RemoteConfigContext);
  const { sendFirebaseEvent } = use(AnalyticsContext);
  // Values that arrive later don't change a screen that somebody is reading.
  const [intro] = useState(() => ({
    title: getValue('intro_title'),
    image: getValue('intro_image'),
    button: getValue('intro_button'),
  }));
  useNoWayBack();

  // Background and picture come before the column, so that the words are painted over them.
  return (
    <ProjectScreenContainer>
      <DefaultBackground />
      <SlowApproach>
        <Picture
          first
          source={[intro.image, introPicture]}
          style={[StyleSheet.absoluteFill, isShort && styles.raised]}
        />
      </SlowApproach>
      <View style={styles.column}>
        <View style={styles.title}>
          <RemoteConfigText
            text={intro.title}
            textAlign="left"
            NormalTextComponent={
              isNarrow ? LoginComponents.TitleTextSmallWhite : LoginComponents.TitleTextLargeWhite
            }
            BoldTextComponent={
              isNarrow
                ? LoginComponents.TitleTextSmallPinkHighlighted
                : LoginComponents.TitleTextLargePinkHighlighted
            }
          />
        </View>
        <FooterButton
          text={intro.button}
          style={styles.button}
          onPress={() => {
            // Navigation comes first and the event isn't awaited, so a slow analytics call can't
            // hold up the drawer.
            navigation.navigate('LoginDrawer');
            void sendFirebaseEvent(FIREBASE_EVENTS.register_button_click());
          }}
        />
        <FooterTextWithCTA
          text="Already a member? "
          textHighlight="Log in"
          onPress={() => navigation.navigate('LoginExistingAccount')}
        />
      </View>
    </ProjectScreenContainer>
  );
}

/**
 * On a wide screen the column stops at 448, which leaves 400 between its paddings. A missing chin
 * height counts as 0: the bottom padding is then 24, and with a chin of 34 it is 58.
 */
const styles = StyleSheet.create({
  // Moves the picture up, so that the title doesn't cover what it shows.
  raised: { top: '-17%' },
  column: {
    flex: 1,
    justifyContent: 'flex-end',
    // On a tablet the words stand at the side of the picture, as wide as on a phone.
    width: '100%',
    maxWidth: 448,
    paddingHorizontal: 24,
    paddingBottom: (CHIN_HEIGHT_TRIMMED_STRICT ?? 0) + 24,
  },
  title: { width: isNarrow ? 255 : 300, marginBottom: 32 },
  button: { marginBottom: 24 },
});
