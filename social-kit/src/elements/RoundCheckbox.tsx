import { View } from 'react-native';

import { themed } from '../theme/themed';
import { KitIcon } from './KitIcon';

/** A mark at the end of a row that is chosen as a whole. */
export function RoundCheckbox({ isChecked = false }: { isChecked?: boolean }) {
  const styles = useStyles();
  return (
    <View aria-hidden style={[styles.ring, isChecked && styles.checked]}>
      {isChecked && <KitIcon name="toastSuccess" width={22} height={22} />}
    </View>
  );
}

const useStyles = themed((colors) => ({
  ring: { width: 22, height: 22, borderRadius: 11, borderWidth: 2, borderColor: colors.baseShade3 },
  checked: { borderWidth: 0, backgroundColor: colors.primary },
}));
