/*
 * Lays out a scrolling settings page: a second-level heading, then the rows in the order given.
 */
import type { PropsWithChildren } from 'react';
import { ScrollView, Text } from 'react-native';

import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';

/** A page of `SettingRow`s under a heading. */
export function SettingPage({ title, children }: PropsWithChildren<{ title: string }>) {
  const styles = useStyles();
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <Text role="heading" aria-level={2} style={styles.title}>
        {title}
      </Text>
      {children}
    </ScrollView>
  );
}

/**
 * Fills narrow screens and stops at 720 on wide ones: a window of 1000 leaves 140 free on each
 * side.
 */
const useStyles = themed((colors) => ({
  content: { width: '100%', maxWidth: 720, alignSelf: 'center', padding: 16, paddingBottom: 40 },
  title: { marginBottom: 4, fontFamily: FONTS.semibold, fontSize: 17, color: colors.base },
}));
