import { Pressable, StyleSheet } from 'react-native';

import { useKitTheme } from '../theme/ThemeProvider';
import { ThreeDotsIcon } from './icons';

type Props = { label: string; onPress: () => void };

/** Three dots at the right end of a header. */
export function HeaderMenuButton({ label, onPress }: Props) {
  const { base } = useKitTheme();
  return (
    <Pressable role="button" aria-label={label} hitSlop={12} onPress={onPress} style={styles.button}>
      <ThreeDotsIcon color={base} width={16} height={12} style={styles.dots} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  dots: { marginRight: 8 },
});
