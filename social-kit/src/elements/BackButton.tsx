/*
 * Draws the back arrow as a button that moves through the navigation first and calls `onPress`
 * afterwards. With `goBack` false and no `backTwice`, only `onPress` runs.
 */
import { Pressable, StyleSheet } from 'react-native';

import { useKitNavigation } from '../navigation/routes';
import { useKitTheme } from '../theme/ThemeProvider';
import { ArrowBackIcon } from './icons';

type Props = {
  onPress?: () => void;
  /** False: the press alone decides what happens. */
  goBack?: boolean;
  backTwice?: boolean;
  testID?: string;
};

export function BackButton({ onPress, goBack = true, backTwice = false, testID }: Props) {
  const navigation = useKitNavigation();
  const { base } = useKitTheme();
  const press = () => {
    // Wins over `goBack`, even when that is false.
    if (backTwice) navigation.pop(2);
    else if (goBack && navigation.canGoBack()) navigation.goBack();
    // Runs even when there was no page to go back to.
    onPress?.();
  };
  return (
    <Pressable
      role="button"
      aria-label="Back"
      testID={testID}
      hitSlop={12}
      onPress={press}
      style={styles.button}
    >
      <ArrowBackIcon color={base} width={24} height={20} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});
