/*
 * Draws the header of the post page, with a back and a menu button that the configuration can each
 * exclude by their element ids. The menu button also needs `onOpenMenu`.
 */
import { ElementID, PageID } from '../configuration/ids';
import { useRozadElement } from '../configuration/useRozadElement';
import { BackButton } from '../elements/BackButton';
import { HeaderMenuButton } from '../elements/HeaderMenuButton';
import { PageHeader } from '../elements/PageHeader';

const pageId = PageID.post_detail_page;

/** `onOpenMenu` is left out until the post is there. */
export function PostPageHeader({ onOpenMenu }: { onOpenMenu?: () => void }) {
  const back = useRozadElement({ pageId, elementId: ElementID.back_button });
  // Looked up at each render, whether or not there is a post yet, because hooks cannot be called
  // conditionally.
  const menu = useRozadElement({ pageId, elementId: ElementID.menu_button });
  return (
    <PageHeader
      title="Post"
      left={!back.isExcluded && <BackButton testID={back.accessibilityId} />}
      right={
        !menu.isExcluded &&
        onOpenMenu && (
          <HeaderMenuButton label="Post menu" testID={menu.accessibilityId} onPress={onOpenMenu} />
        )
      }
    />
  );
}
