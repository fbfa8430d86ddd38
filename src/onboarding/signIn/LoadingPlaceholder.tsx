/*
 * Fills the space its parent gives it with plain dark blue.
 */
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/theme/colors';

export const LoadingPlaceholder = () => <View style={styles.fill} />;

const styles = StyleSheet.create({ fill: { flex: 1, backgroundColor: COLORS.blues.veryDark } });
