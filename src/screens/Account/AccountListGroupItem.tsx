/*
 * Draws one row of the settings list. The caller names a row by its `type` and says what a press
 * does, while title and icon come from the table here, which keeps the wording in one place.
 */
import type { ComponentType } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';

import { ResetIcon } from '@/components/icons';
import { COLORS } from '@/theme/colors';
import type { IconProps } from '@/theme/icons/Drawing';
import {
  BellIcon,
  EditAccountIcon,
  FaqIcon,
  HelpIcon,
  LogoutIcon,
  NavChevronIcon,
  PrivacyIcon,
  TermsIcon,
  TrashIcon,
} from '@/theme/icons/ProfileIcons';
import { font } from '@/theme/text';

/**
 * `satisfies` checks each entry but keeps the exact keys, so `Props` accepts just these names and
 * a misspelt `type` fails to compile. A new row starts with an entry here.
 */
const ROWS = {
  resetInitialSurvey: { title: 'Reset initial survey', Icon: ResetIcon },
  resetLearningPaths: { title: 'Reset growth paths', Icon: ResetIcon },
  editAccountDetails: { title: 'Edit account details', Icon: EditAccountIcon },
  pushNotifications: { title: 'Push Notifications', Icon: BellIcon },
  helpAndSupport: { title: 'Help & Support', Icon: HelpIcon },
  faq: { title: 'FAQ', Icon: FaqIcon },
  termsAndConditions: { title: 'Terms & Conditions', Icon: TermsIcon },
  privacyPolicy: { title: 'Privacy Policy', Icon: PrivacyIcon },
  deleteAccount: { title: 'Delete account', Icon: TrashIcon },
  logout: { title: 'Logout', Icon: LogoutIcon },
} satisfies Record<string, { title: string; Icon: ComponentType<IconProps> }>;

type Props = { type: keyof typeof ROWS; onPress: () => void };

/**
 * The lookup needs no fallback, as `type` can only be a key of `ROWS`. `Icon` has a capital letter
 * because JSX would take a lowercase name for a built-in element.
 */
export function AccountListGroupItem({ type, onPress }: Props) {
  const { title, Icon } = ROWS[type];
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <Icon size={24} color={COLORS.white} />
      <Text style={styles.title}>{title}</Text>
      <NavChevronIcon dir={1} size={18} color={COLORS.greys.darker} />
    </Pressable>
  );
}

/**
 * The title takes the free width, which pushes the chevron to the far end. As a minimum, the
 * height of 56 lets a row grow with larger text.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 56, paddingHorizontal: 16 },
  title: { ...font.paragraphMedium, flex: 1, color: COLORS.white },
  pressed: { opacity: 0.6 },
});
