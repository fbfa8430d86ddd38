/*
 * Looks up the name by the id and passes it to `TextElement` with the other props; without a name
 * nothing is drawn.
 */
import { useCategoryName } from '../data/communities';
import { TextElement } from './TextElement';

type Props = Omit<Parameters<typeof TextElement>[0], 'text'> & { categoryId: string };

/** A category's name, once it is known. */
export function CategoryElement({ categoryId, ...text }: Props) {
  const name = useCategoryName(categoryId);
  return name ? <TextElement {...text} text={name} /> : null;
}
