/** The older interface's spinners. */
import { ActivityIndicator, StyleSheet, Text, View, type ActivityIndicatorProps } from 'react-native';

import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';

/**
 * The props are spread last, so a caller can replace the label, the size and the colour.
 * LargeActivityIndicator depends on this order to change the size.
 */
export const SmallActivityIndicator = (props: ActivityIndicatorProps) => (
  <ActivityIndicator
    aria-label="Loading"
    size="small"
    color={COLORS.utility.activityIndicatorColor}
    {...props}
  />
);

/**
 * The size stands before the spread here as well: "large" beats the small default, and a caller's
 * own size beats both.
 */
export const LargeActivityIndicator = (props: ActivityIndicatorProps) => (
  <SmallActivityIndicator size="large" {...props} />
);

/** In the middle of an empty screen. */
export const ContentListActivityIndicator = () => (
  <View style={styles.middle}>
    <LargeActivityIndicator aria-label="Loading" />
  </View>
);

/** Below the last item of a list that goes on. */
export const LoadingMore = () => (
  <View style={styles.more}>
    <Text style={styles.moreLabel}>Loading more...</Text>
    <SmallActivityIndicator style={styles.moreIndicator} />
  </View>
);

/**
 * `middle` grows to fill its container, and its minimum height keeps the spinner away from the
 * edges where there is nothing to fill.
 */
const styles = StyleSheet.create({
  middle: { flexGrow: 1, minHeight: 200, alignItems: 'center', justifyContent: 'center' },
  more: { alignItems: 'center', gap: 12, paddingTop: 24, paddingBottom: 48 },
  moreLabel: { ...font.paragraphMedium, color: COLORS.blues.light },
  moreIndicator: { height: 20 },
});
