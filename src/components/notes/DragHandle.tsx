import { StyleSheet, View } from 'react-native';

/** Shows that a sheet can be drawn down. */
export const DragHandle = () => <View aria-hidden style={styles.handle} />;

const styles = StyleSheet.create({
  handle: {
    width: 40,
    height: 4,
    marginVertical: 12,
    alignSelf: 'center',
    borderRadius: 2,
    backgroundColor: 'rgba(255, 255, 255, 0.4)',
  },
});
