/*
 * Fills a page with the given name and a way back beneath it. The name is shown just as it comes
 * in, so "Events" reads "Events — coming soon", and a route's name would appear unchanged.
 */
import { Text, View } from 'react-native';

import { BackButton } from '../elements/BackButton';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';

/** Stands for a screen that is still being made. */
export function PlaceholderScreen({ name }: { name: string }) {
  const styles = useStyles();
  return (
    <View style={styles.page}>
      <Text style={styles.text}>{`${name} — coming soon`}</Text>
      <BackButton />
    </View>
  );
}

const useStyles = themed((colors) => ({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    backgroundColor: colors.background,
  },
  text: { fontFamily: FONTS.medium, fontSize: 16, color: colors.baseShade1 },
}));
