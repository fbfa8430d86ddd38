import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { STATUS_BAR_HEIGHT } from '@/theme/layout';

/** One full-screen page. It has no background of its own: the navigator's shows through. */
const Container = ({ children }: PropsWithChildren) => <View style={styles.page}>{children}</View>;

export const OnboardingStepComponents = { Container };

const styles = StyleSheet.create({ page: { flex: 1, paddingTop: STATUS_BAR_HEIGHT } });
