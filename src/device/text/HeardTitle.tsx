import { StyleSheet, Text } from 'react-native';

/** The first heading of a page that shows none: a screen reader says where one is. */
export const HeardTitle = ({ children }: { children: string }) => (
  <Text role="heading" aria-level={1} style={styles.title}>
    {children}
  </Text>
);

const styles = StyleSheet.create({
  title: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', color: 'transparent' },
});
