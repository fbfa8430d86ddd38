import { useState } from 'react';
import { Pressable, Text } from 'react-native';

import { useCategoryName } from '../data/communities';
import { ArrowOutlinedIcon } from '../elements/icons';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { useKitTheme } from '../theme/ThemeProvider';
import { ChooseCategoryModal } from './ChooseCategoryModal';

type Props = {
  categoryId: string;
  /** Read when it isn't known. */
  categoryName?: string;
  onChange: (categoryId: string, name: string) => void;
};

export function CategoryField({ categoryId, categoryName, onChange }: Props) {
  const styles = useStyles();
  const { baseShade1 } = useKitTheme();
  const read = useCategoryName(categoryName ? undefined : categoryId);
  const name = categoryName ?? read ?? '…';
  const [isChoosing, setChoosing] = useState(false);
  return (
    <>
      <Pressable
        role="button"
        aria-haspopup="dialog"
        onPress={() => setChoosing(true)}
        style={({ pressed }) => [styles.field, pressed && styles.pressed]}
      >
        <Text numberOfLines={1} style={[styles.text, !categoryId && styles.empty]}>
          {categoryId ? name : 'Select Category'}
        </Text>
        <ArrowOutlinedIcon color={baseShade1} width={9} height={15} />
      </Pressable>
      <ChooseCategoryModal visible={isChoosing} onClose={() => setChoosing(false)} onSelect={onChange} />
    </>
  );
}

const useStyles = themed((colors) => ({
  field: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: colors.line,
  },
  pressed: { opacity: 0.6 },
  text: { flexShrink: 1, fontFamily: FONTS.regular, fontSize: 16, color: colors.base },
  empty: { color: colors.baseShade2 },
}));
