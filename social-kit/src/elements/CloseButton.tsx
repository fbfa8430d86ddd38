/*
 * Draws "Cancel" as a button that goes back one page. A given `onPress` replaces this step
 * entirely, so a caller that passes one has to leave the page by itself, for instance after asking
 * about unsaved text.
 */
import { Pressable, Text } from 'react-native';

import { useKitNavigation } from '../navigation/routes';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';

/** Leaves a form, from its header. */
export function CloseButton({ onPress }: { onPress?: () => void }) {
  const styles = useStyles();
  const navigation = useKitNavigation();
  return (
    <Pressable
      role="button"
      hitSlop={12}
      onPress={onPress ?? (() => navigation.goBack())}
      style={styles.button}
    >
      <Text style={styles.text}>Cancel</Text>
    </Pressable>
  );
}

const useStyles = themed((colors) => ({
  button: { minHeight: 44, paddingHorizontal: 16, justifyContent: 'center' },
  text: { fontFamily: FONTS.regular, fontSize: 16, color: colors.base },
}));
