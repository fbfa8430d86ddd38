/*
 * Draws the comment icon unless the configuration excludes that element for the given page and
 * component, in which case nothing is drawn. The remaining props go to the icon.
 */
import { ElementID } from '../configuration/ids';
import { useRozadElement } from '../configuration/useRozadElement';
import { CommentIcon } from '../elements/icons';

type Props = Parameters<typeof CommentIcon>[0] & { pageID?: string; componentID?: string };

export function CommentButtonIconElement({ pageID, componentID, ...icon }: Props) {
  const ids = { pageId: pageID, componentId: componentID, elementId: ElementID.comment_button };
  return useRozadElement(ids).isExcluded ? null : <CommentIcon {...icon} />;
}
