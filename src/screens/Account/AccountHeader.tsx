/*
 * Heads the account page with the member's name and email, or with an invitation to create an
 * account when there is no profile. The gear that leads to the settings is there in both cases.
 */
import { use } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useNavigation } from '@react-navigation/native';

import { AppTabsHeader } from '@/components/frame/AppTabsHeader';
import { ProfileContext } from '@/contexts/ProfileContext';
import { DEFAULT_USER_FIRST_NAME, DEFAULT_USER_LAST_NAME } from '@/defines';
import { COLORS } from '@/theme/colors';
import { GearIcon } from '@/theme/icons/ProfileIcons';

const NOT_LOGGED_TITLE = 'Account';
const NOT_LOGGED_SUBTITLE = 'Create an account to save your progress and see your stats';

/** Whose page it is, and the way to the settings. */
export function AccountHeader() {
  const { currentProfile, getUserDetails } = use(ProfileContext);
  const navigation = useNavigation();
  // The empty object lets both names be read without a profile. They are then undefined.
  const { firstName, lastName } = currentProfile ?? {};
  // Both names are needed. A member with a first name but an empty last name gets the two default
  // names, not a mix of the two.
  const name =
    firstName && lastName
      ? `${firstName} ${lastName}`
      : `${DEFAULT_USER_FIRST_NAME} ${DEFAULT_USER_LAST_NAME}`;
  return (
    <View style={styles.header}>
      <AppTabsHeader
        title={currentProfile ? name : NOT_LOGGED_TITLE}
        subtitle={currentProfile ? getUserDetails()?.email : NOT_LOGGED_SUBTITLE}
      >
        <Pressable
          role="button"
          aria-label="Settings"
          onPress={() => navigation.navigate('Settings')}
          style={({ pressed }) => [styles.gear, pressed && styles.pressed]}
        >
          <GearIcon size={22} color={COLORS.white} />
        </Pressable>
      </AppTabsHeader>
    </View>
  );
}

/**
 * A radius of 24 is half of the 48 point side, which makes the gear's background a circle.
 */
const styles = StyleSheet.create({
  header: { marginTop: 24, marginBottom: 32 },
  gear: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: COLORS.greys.veryDark,
  },
  pressed: { opacity: 0.6 },
});
