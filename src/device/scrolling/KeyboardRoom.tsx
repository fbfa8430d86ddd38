import { StyleSheet, type ViewProps } from 'react-native';
import { KeyboardAvoidingView } from 'react-native-keyboard-controller';

/** A page that ends where the keyboard begins: a box at its foot stays in sight while somebody types into it. */
export const KeyboardRoom = ({ style, ...view }: ViewProps) => (
  <KeyboardAvoidingView behavior="padding" automaticOffset style={[styles.page, style]} {...view} />
);

const styles = StyleSheet.create({ page: { flex: 1 } });
