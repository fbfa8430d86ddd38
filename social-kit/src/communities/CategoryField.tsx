/*
 * Shows the chosen category and opens `ChooseCategoryModal` to pick another. The choice itself
 * belongs to the caller, who gets id and name together through `onChange`.
 */
import { useState } from 'react';

import { useCategoryName } from '../data/communities';
import { ChoiceField } from '../elements/ChoiceField';
import { ArrowOutlinedIcon } from '../elements/icons';
import { useKitTheme } from '../theme/ThemeProvider';
import { ChooseCategoryModal } from './ChooseCategoryModal';

type Props = {
  categoryId: string;
  /** Read when it isn't known. */
  categoryName?: string;
  onChange: (categoryId: string, name: string) => void;
};

export function CategoryField({ categoryId, categoryName, onChange }: Props) {
  const { baseShade1 } = useKitTheme();
  // Passing undefined spares the request when the caller already has the name.
  const read = useCategoryName(categoryName ? undefined : categoryId);
  // The dots stand in while the name is being read. With an empty `categoryId` the field gets the
  // empty string instead, so they don't appear before anything is chosen.
  const name = categoryName ?? read ?? '…';
  const [isChoosing, setChoosing] = useState(false);
  return (
    <>
      <ChoiceField
        value={categoryId && name}
        placeholder="Select Category"
        arrow={<ArrowOutlinedIcon color={baseShade1} width={9} height={15} />}
        onPress={() => setChoosing(true)}
      />
      <ChooseCategoryModal visible={isChoosing} onClose={() => setChoosing(false)} onSelect={onChange} />
    </>
  );
}
