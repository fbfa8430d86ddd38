/*
 * Lists the settings and leads on from there: to other screens, to web pages, to the phone's own
 * settings, or out of the account. Most rows are there for everybody. The health card, the tester
 * options and the push notifications row depend on the device or the member. What the rows do
 * comes largely from contexts and hooks, and the one state kept here is whether health was
 * connected just now.
 */
import { use, useState } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';

import { resetDeepLinkCampaignFromStorage } from '@/api/profile/linkCampaign';
import { ProjectScreenContainer } from '@/components/frame/ProjectScreenContainer';
import { FORMATTED_VERSION } from '@/constants';
import { ActivityIndicatorContext } from '@/contexts/ActivityIndicatorContext';
import { AuthContext } from '@/contexts/AuthContext';
import { HealthContext } from '@/contexts/HealthContext';
import { ProfileContext } from '@/contexts/ProfileContext';
import {
  FAQ_URL,
  HELP_AND_SUPPORT_TITLE,
  HELP_AND_SUPPORT_URL,
  PRIVACY_POLICY_TITLE,
  PRIVACY_POLICY_URL,
  TERMS_AND_CONDITIONS_TITLE,
  TERMS_AND_CONDITIONS_URL,
} from '@/defines';
import { healthStore } from '@/device/health';
import { hasSettings, openAddress, openSettings } from '@/device/links';
import { useAccountDeletion } from '@/hooks/useAccountDeletion';
import { useLoad } from '@/hooks/useLoad';
import type { RootScreenProps } from '@/navigation/routes';
import { COLORS } from '@/theme/colors';
import { CHIN_HEIGHT } from '@/theme/layout';
import { font } from '@/theme/text';
import { log } from '@/utils/log';
import { AccountHealth } from './AccountHealth';
import { AccountListGroupItem } from './AccountListGroupItem';
import { AccountTesterOptions } from './AccountTesterOptions';

/**
 * Goes through `openAddress`, unlike the help and legal pages, which open in the `ProjectWebView`
 * screen. A failure is only logged, and the member sees no message.
 */
async function openFaq() {
  if (!(await openAddress(FAQ_URL))) log('[LINKING]', 'Failed to open FAQ');
}

export default function Settings({ navigation }: RootScreenProps<'Settings'>) {
  const { currentProfile } = use(ProfileContext);
  const { areHealthPermissionsRequested, requestHealthPermission } = use(HealthContext);
  const { setIsLoading } = use(ActivityIndicatorContext);
  const { logout } = use(AuthContext);
  const askToDelete = useAccountDeletion();
  // Takes the answer of `requestHealthPermission`. True hides the card at once, though `wasAsked`
  // may still hold its earlier false. After false the card stays, and can be pressed again.
  const [isJustConnected, setIsJustConnected] = useState(false);
  const wasAsked = useLoad('health', areHealthPermissionsRequested);
  // The comparison with false is strict: while `wasAsked` has no data yet, the card stays hidden,
  // so it doesn't flash up for a member who was asked before.
  const isHealthOffered = healthStore.isThere && wasAsked.data === false && !isJustConnected;

  // The title travels with the address, as both are parameters of the web view screen.
  const openPage = (title: string, url: string) => navigation.navigate('ProjectWebView', { title, url });

  // The stored campaign is cleared before `logout` is called. The loading indicator covers just
  // the clearing, and `finally` takes it away however that ends.
  async function logOut() {
    setIsLoading(true);
    await resetDeepLinkCampaignFromStorage().finally(() => setIsLoading(false));
    await logout();
  }

  // `isTester` is read with `?.`, so without a profile the tester options are left out while the
  // other rows still show.
  return (
    <ProjectScreenContainer title="Settings" hasSimpleBack>
      <ScrollView contentContainerStyle={styles.content}>
        {isHealthOffered && (
          <AccountHealth onPress={() => void requestHealthPermission().then(setIsJustConnected)} />
        )}
        {currentProfile?.isTester && <AccountTesterOptions />}
        <AccountListGroupItem
          type="editAccountDetails"
          onPress={() => navigation.navigate('EditAccountDetails')}
        />
        {hasSettings && <AccountListGroupItem type="pushNotifications" onPress={() => void openSettings()} />}
        <AccountListGroupItem
          type="helpAndSupport"
          onPress={() => openPage(HELP_AND_SUPPORT_TITLE, HELP_AND_SUPPORT_URL)}
        />
        <AccountListGroupItem type="faq" onPress={() => void openFaq()} />
        <AccountListGroupItem
          type="termsAndConditions"
          onPress={() => openPage(TERMS_AND_CONDITIONS_TITLE, TERMS_AND_CONDITIONS_URL)}
        />
        <AccountListGroupItem
          type="privacyPolicy"
          onPress={() => openPage(PRIVACY_POLICY_TITLE, PRIVACY_POLICY_URL)}
        />
        <AccountListGroupItem type="deleteAccount" onPress={askToDelete} />
        <AccountListGroupItem type="logout" onPress={() => void logOut()} />
        <Text style={styles.version}>{FORMATTED_VERSION}</Text>
      </ScrollView>
    </ProjectScreenContainer>
  );
}

/**
 * `paddingBottom` wins over `paddingVertical`: 12 above, and below the chin height plus 24, or
 * just 24 where there is none.
 */
const styles = StyleSheet.create({
  content: { paddingVertical: 12, paddingBottom: (CHIN_HEIGHT ?? 0) + 24 },
  version: { ...font.small, margin: 16, color: COLORS.greys.medium },
});
