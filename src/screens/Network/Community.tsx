import { use } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { BottomTabScreenProps } from '@react-navigation/bottom-tabs';
import { ConfigProvider } from 'social-kit/configuration/ConfigProvider';
import { SocialNavigator } from 'social-kit/navigation/SocialNavigator';
import { ThemeProvider } from 'social-kit/theme/ThemeProvider';

import { AccountNavigationButton } from '@/components/frame/AccountNavigationButton';
import { AppTabsHeader } from '@/components/frame/AppTabsHeader';
import { LargeActivityIndicator } from '@/components/states/indicators';
import { ProfileContext } from '@/contexts/ProfileContext';
import { RozadIntegrationContext } from '@/contexts/RozadIntegrationContext';
import { BalancedText } from '@/device/text/BalancedText';
import { LiveText } from '@/device/text/LiveText';
import type { TabParams } from '@/navigation/routes';
import { socialKitConfig } from '@/providers/RozadProvider/socialKitConfig';
import { NETWORK_UNAVAILABLE } from '@/providers/RozadProvider/texts';
import { COLORS } from '@/theme/colors';
import { APP_TABS_SCROLL_PADDING_TOP, RADIUS } from '@/theme/layout';
import { font } from '@/theme/text';
import { useNetworkTarget } from './useNetworkTarget';

/** The older tabs are dark, whatever the device prefers. */
const darkKit = { ...socialKitConfig, preferred_theme: 'dark' } as const;

/** The members' network in the older tabs, opened on a post or a community when there is one. */
export default function Community(screen: BottomTabScreenProps<TabParams, 'Network'>) {
  // All hooks run before the early returns below, since React needs them in the same order on
  // every render.
  const { target, visit } = useNetworkTarget(screen);
  const { currentProfile } = use(ProfileContext);
  const { isRozadInitialized, isRozadUnavailable, retryRozadConnection } = use(RozadIntegrationContext);

  if (!currentProfile?.id) return null;
  // Asked before isRozadInitialized: a connection that failed may never have been initialized, and
  // the member would then see the spinner instead of the retry button.
  if (isRozadUnavailable)
    return (
      <View style={styles.page}>
        <AppTabsHeader title="Network">
          <AccountNavigationButton />
        </AppTabsHeader>
        <View style={styles.middle}>
          <BalancedText role="heading" aria-level={2} style={styles.title}>
            {NETWORK_UNAVAILABLE.title}
          </BalancedText>
          <LiveText style={styles.text}>{NETWORK_UNAVAILABLE.text}</LiveText>
          <Pressable
            role="button"
            onPress={retryRozadConnection}
            style={({ pressed }) => [styles.button, pressed && styles.pressed]}
          >
            <Text style={styles.buttonText}>Try again</Text>
          </Pressable>
        </View>
      </View>
    );
  // Neither failed nor ready. The kit's providers and navigator aren't mounted before the
  // connection is up.
  if (!isRozadInitialized)
    return (
      <View style={[styles.page, styles.middle]}>
        <LargeActivityIndicator />
      </View>
    );
  // The visit number is the key: when it changes, React throws the navigator away with its state
  // and mounts a new one that starts from the target. While it stays the same, the navigator is
  // kept as the member left it, even if this component renders again.
  return (
    <ConfigProvider configs={darkKit}>
      <ThemeProvider>
        <SocialNavigator key={visit} initialParams={target} />
      </ThemeProvider>
    </ConfigProvider>
  );
}

/**
 * The spinner's view uses page and middle together, while on the retry page middle fills what the
 * header leaves free.
 */
const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: APP_TABS_SCROLL_PADDING_TOP, backgroundColor: COLORS.blues.veryDark },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, paddingHorizontal: 32 },
  title: { ...font.h3Bold, textAlign: 'center', color: COLORS.white },
  text: { ...font.paragraph, textAlign: 'center', color: COLORS.greys.medium },
  button: {
    height: 48,
    justifyContent: 'center',
    marginTop: 12,
    paddingHorizontal: 32,
    borderRadius: RADIUS.default,
    backgroundColor: COLORS.blues.primary,
  },
  buttonText: { ...font.button.default, color: COLORS.white },
  pressed: { opacity: 0.7 },
});
