/*
 * Draws the outlined like button's icon unless the configuration excludes the reaction button for
 * the given page and component. The remaining props go to the icon.
 */
import { ElementID } from '../configuration/ids';
import { useRozadElement } from '../configuration/useRozadElement';
import { LikeIcon } from '../elements/icons';

type Props = Parameters<typeof LikeIcon>[0] & { pageID?: string; componentID?: string };

/** Before the member's like. */
export function LikeButtonIconElement({ pageID, componentID, ...icon }: Props) {
  const ids = { pageId: pageID, componentId: componentID, elementId: ElementID.reaction_button };
  return useRozadElement(ids).isExcluded ? null : <LikeIcon {...icon} />;
}
