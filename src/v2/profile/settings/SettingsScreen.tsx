/*
 * Builds the settings page: the appearance and autoplay controls, a row for the account details, a
 * table of links, then logging out and deleting the account. Each link carries its own opener,
 * which leads to the device's settings, an outside address or a web page within the application.
 * Going back and editing the account are left to the caller, logging out goes through the auth
 * context after a question, and deletion goes through `useAccountDeletion`.
 */
import { use } from 'react';
import { Pressable, Text, View } from 'react-native';

import { FORMATTED_VERSION } from '@/constants';
import { AuthContext } from '@/contexts/AuthContext';
import {
  FAQ_URL,
  HELP_AND_SUPPORT_TITLE,
  HELP_AND_SUPPORT_URL,
  PRIVACY_POLICY_TITLE,
  PRIVACY_POLICY_URL,
  TERMS_AND_CONDITIONS_TITLE,
  TERMS_AND_CONDITIONS_URL,
} from '@/defines';
import { showAlert } from '@/device/dialogs';
import { hasSettings, openAddress, openSettings } from '@/device/links';
import { described } from '@/device/text/described';
import { useAccountDeletion } from '@/hooks/useAccountDeletion';
import { navigationRef } from '@/navigation/navigationRef';
import {
  BellIcon,
  EditAccountIcon,
  FaqIcon,
  HelpIcon,
  LogoutIcon,
  PrivacyIcon,
  TermsIcon,
} from '@/theme/icons/ProfileIcons';
import { log } from '@/utils/log';
import { PageFrame } from '@/v2/components/PageFrame';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { AppearanceSwitch } from './AppearanceSwitch';
import { AutoplayRow } from './AutoplayRow';
import { SettingsRow } from './SettingsRow';

type Props = { onBack: () => void; onPressEditAccount: () => void };

/**
 * Goes through the shared navigation ref, so the link table can use it outside the component,
 * where no hook can be called.
 */
const openPage = (title: string, url: string) => navigationRef.navigate('ProjectWebView', { title, url });

/**
 * A falsy answer from `openAddress` is written to the log, and the member gets no message from
 * here.
 */
async function openFaq() {
  if (!(await openAddress(FAQ_URL))) log('[LINKING]', 'Failed to open FAQ');
}

/**
 * Built once when the module loads, so `hasSettings` is read a single time. Only the first entry
 * sets `isHidden`; for the others it is undefined and the row shows. The labels also serve as
 * React keys, so no two may be the same.
 */
const links = [
  { label: 'Push notifications', Icon: BellIcon, open: () => void openSettings(), isHidden: !hasSettings },
  {
    label: 'Help & support',
    Icon: HelpIcon,
    open: () => openPage(HELP_AND_SUPPORT_TITLE, HELP_AND_SUPPORT_URL),
  },
  { label: 'FAQ', Icon: FaqIcon, open: () => void openFaq() },
  {
    label: 'Terms & conditions',
    Icon: TermsIcon,
    open: () => openPage(TERMS_AND_CONDITIONS_TITLE, TERMS_AND_CONDITIONS_URL),
  },
  {
    label: 'Privacy policy',
    Icon: PrivacyIcon,
    open: () => openPage(PRIVACY_POLICY_TITLE, PRIVACY_POLICY_URL),
  },
];

export function SettingsScreen({ onBack, onPressEditAccount }: Props) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  const { logout } = use(AuthContext);
  // The delete button calls this directly. The screen puts no dialog of its own before it, unlike
  // for logging out.
  const askToDelete = useAccountDeletion();

  // The press only opens the question. Cancel has no handler, so `logout` runs solely from the
  // second button, and the dialog does not wait for it.
  const askToLogOut = () =>
    showAlert('Log out', 'Are you sure you want to log out?', [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Log out', style: 'destructive', onPress: () => void logout() },
    ]);

  // `SettingsRow` does not colour its icon, so the shared icon colour is chosen here. The icon for
  // logging out takes the danger colour instead.
  const row = { palette, color: palette.settingsRowIcon };
  // A hidden link yields `false`, which React renders as nothing, so no gap is left. The last two
  // buttons are built by hand because they need the danger colour, and the deletion has a second
  // line. Its accessible name is the short title alone, with the consequence passed through
  // `described`.
  return (
    <PageFrame title="Settings" onBack={onBack} contentStyle={styles.content}>
      <AppearanceSwitch />
      <AutoplayRow />
      <SettingsRow
        icon={<EditAccountIcon color={row.color} />}
        label="Edit account details"
        palette={palette}
        onPress={onPressEditAccount}
      />
      {links.map(
        ({ label, Icon, open, isHidden }) =>
          !isHidden && (
            <SettingsRow
              key={label}
              icon={<Icon color={row.color} />}
              label={label}
              palette={palette}
              onPress={open}
            />
          ),
      )}
      <Pressable
        role="button"
        onPress={askToLogOut}
        style={({ pressed }) => [styles.logOut, pressed && styles.pressed]}
      >
        <LogoutIcon color={palette.settingsDangerText} />
        <Text style={styles.danger}>Log out</Text>
      </Pressable>
      <Pressable
        role="button"
        aria-label="Delete account"
        {...described('Permanently removes your account and data')}
        onPress={askToDelete}
        style={({ pressed }) => [styles.deletion, pressed && styles.pressed]}
      >
        <View style={styles.texts}>
          <Text style={styles.danger}>Delete account</Text>
          <Text style={styles.line}>Permanently remove your account, progress and journal entries.</Text>
        </View>
        <Text style={styles.chevron}>›</Text>
      </Pressable>
      <Text style={styles.version}>{FORMATTED_VERSION}</Text>
    </PageFrame>
  );
}

/**
 * `logOut` repeats the height of 58 and the gap of 15 from `SettingsRow`, so it lines up with the
 * rows above. It has no border, so `deletion` draws its own line on top to part the two.
 */
const useStyles = themed(({ palette }) => ({
  content: { paddingHorizontal: 20 },
  pressed: { opacity: 0.6 },
  logOut: { minHeight: 58, flexDirection: 'row', alignItems: 'center', gap: 15, marginTop: 10 },
  danger: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 15.5, color: palette.settingsDangerText },
  deletion: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 15,
    marginTop: 18,
    paddingVertical: 22,
    borderTopWidth: 1,
    borderTopColor: palette.settingsRowBorder,
  },
  texts: { flex: 1, gap: 5 },
  line: {
    fontFamily: FONT_FAMILY_V2.regular,
    fontSize: 13.5,
    lineHeight: 19,
    color: palette.settingsSubMeta,
  },
  chevron: { fontFamily: FONT_FAMILY_V2.regular, fontSize: 22, color: palette.settingsRowChev },
  version: {
    marginTop: 6,
    fontFamily: FONT_FAMILY_V2.regular,
    fontSize: 13,
    textAlign: 'center',
    color: palette.settingsVersion,
  },
}));
