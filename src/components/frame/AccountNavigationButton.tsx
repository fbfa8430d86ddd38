/*
 * Shows a round button that leads to the `Account` screen. A general icon is drawn first, and the
 * photo is laid over it as soon as `watchUserPhoto` reports one, so the button is never empty
 * while there is no photo. `newUI` changes the sizes and adds a frame to the photo, not what the
 * button does.
 */
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { useNavigation } from '@react-navigation/native';

import { CustomImage } from '@/components/CustomImage';
import { watchUserPhoto } from '@/services/userPhoto';
import { COLORS } from '@/theme/colors';
import { UserIcon } from '@/theme/icons/ProfileIcons';

/** The member's picture, which opens their page. The larger one stands beside the home's title. */
export function AccountNavigationButton({ newUI }: { newUI?: boolean }) {
  const navigation = useNavigation();
  const [photo, setPhoto] = useState<string>();
  // Starts watching once per mount and hands the result of `watchUserPhoto` back to React as the
  // effect's cleanup.
  useEffect(() => watchUserPhoto(setPhoto), []);
  // The photo's size, not the button's: 48 leaves a rim of 2 around it in the large button of 52,
  // while 40 covers the small one completely.
  const size = newUI ? 48 : 40;
  return (
    <Pressable
      role="button"
      aria-label="Account"
      onPress={() => navigation.navigate('Account')}
      style={({ pressed }) => [styles.button, newUI && styles.large, pressed && styles.pressed]}
    >
      <UserIcon size={20} color={COLORS.white} />
      {photo && (
        <CustomImage
          url={photo}
          style={[
            styles.photo,
            { width: size, height: size, borderRadius: size / 2 },
            newUI && styles.framed,
          ]}
        />
      )}
    </Pressable>
  );
}

/**
 * `photo` sets no offsets, so the button's centring also places the picture in the middle.
 */
const styles = StyleSheet.create({
  button: {
    width: 40,
    height: 40,
    marginLeft: 10,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: COLORS.blueGrey2,
  },
  large: { width: 52, height: 52, borderRadius: 26 },
  photo: { position: 'absolute' },
  framed: { borderWidth: 2, borderColor: 'rgba(255, 255, 255, 0.4)' },
  pressed: { opacity: 0.7 },
});
