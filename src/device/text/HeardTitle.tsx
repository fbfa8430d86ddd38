import { StyleSheet, Text } from 'react-native';

/** An invisible heading for pages that show none, so that a screen reader can say which page it is. */
export const HeardTitle = ({ children }: { children: string }) => (
  <Text role="heading" aria-level={1} style={styles.title}>
    {children}
  </Text>
);

const styles = StyleSheet.create({
  title: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', color: 'transparent' },
});
