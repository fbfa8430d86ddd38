/*
 * Draws a category as a pressable row of picture and name. The row hands its own record to
 * `onPress`, so a list can use one function for all its rows.
 */
import { memo } from 'react';
import { Pressable, Text } from 'react-native';
import type { Category } from 'social-client/types';

import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { CategoryAvatar } from './CategoryAvatar';

type Props = { category: Category; onPress: (category: Category) => void };

/**
 * The memo skips a render only while both props keep their identity; a parent that passes a new
 * function draws the row again.
 */
export const CategoryRow = memo(function CategoryRow({ category, onPress }: Props) {
  const styles = useStyles();
  return (
    <Pressable
      role="button"
      onPress={() => onPress(category)}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <CategoryAvatar fileId={category.avatarFileId} size={40} />
      <Text numberOfLines={1} style={styles.name}>
        {category.name}
      </Text>
    </Pressable>
  );
});

/**
 * `flex: 1` gives the name the width left beside the picture, so a long one is cut to its single
 * line.
 */
const useStyles = themed((colors) => ({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 8,
    paddingHorizontal: 16,
  },
  pressed: { opacity: 0.6 },
  name: { flex: 1, fontFamily: FONTS.regular, fontSize: 15, color: colors.base },
}));
