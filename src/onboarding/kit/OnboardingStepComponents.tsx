import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { CHIN_HEIGHT_TRIMMED_STRICT, SCREEN_HEIGHT, SCREEN_WIDTH, STATUS_BAR_HEIGHT } from '@/theme/layout';

/** One full-screen page. It has no background of its own: the navigator's shows through. */
const Container = ({ children }: PropsWithChildren) => <View style={styles.page}>{children}</View>;

export const OnboardingStepComponents = { Container };

const styles = StyleSheet.create({
  page: {
    width: SCREEN_WIDTH,
    height: SCREEN_HEIGHT,
    paddingTop: STATUS_BAR_HEIGHT,
    marginBottom: (CHIN_HEIGHT_TRIMMED_STRICT ?? 0) + 24,
  },
});
