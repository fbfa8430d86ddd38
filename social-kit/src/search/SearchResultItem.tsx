/*
 * Draws one search result as a ResultRow and opens its profile or community home on a press.
 * Communities and users arrive in one mixed type, told apart by whether the object has a
 * `communityId`. Users get a plain row; communities also get icons for being private or official,
 * and lines with category and member count. The component is memoized, so a row with unchanged
 * props is not drawn again because of its parent.
 */
import { memo } from 'react';
import type { Community, User } from 'social-client/types';

import { ComponentID, PageID } from '../configuration/ids';
import { CommunityLines } from '../elements/CommunityLines';
import { KitIcon } from '../elements/KitIcon';
import { ResultRow } from '../elements/ResultRow';
import { useKitNavigation } from '../navigation/routes';
import { useKitTheme } from '../theme/ThemeProvider';

type Props = { item: Community | User; pageId?: string; componentId?: string };

/** A community with what it is about, or a person. */
export const SearchResultItem = memo(function SearchResultItem({
  item,
  pageId = PageID.WildCardPage,
  componentId = ComponentID.WildCardComponent,
}: Props) {
  const { base, primary } = useKitTheme();
  const navigation = useKitNavigation();
  const { displayName, avatarFileId } = item;

  // This check also narrows the type: inside the branch the item is a User, below it a Community.
  // The hooks stand above it, so both kinds run the same ones.
  if (!('communityId' in item))
    return (
      <ResultRow
        type="user"
        id={item.userId}
        name={displayName}
        avatarFileId={avatarFileId}
        avatarCustomUrl={item.avatarCustomUrl}
        onPress={() => navigation.navigate('UserProfile', { userId: item.userId })}
      />
    );

  // Of the categories just the first is handed on, and it is undefined for an empty list. The
  // count takes its word along: 1 gives "1 member", 2 gives "2 members".
  const { communityId, categoryIds, membersCount, isPublic, isOfficial } = item;
  return (
    <ResultRow
      type="community"
      id={communityId}
      name={displayName}
      avatarFileId={avatarFileId}
      before={!isPublic && <KitIcon name="privateIcon" color={base} width={20} height={20} />}
      marks={isOfficial && <KitIcon name="officialIcon" color={primary} width={20} height={20} />}
      onPress={() => navigation.navigate('CommunityHome', { communityId, communityName: displayName })}
    >
      <CommunityLines
        pageID={pageId}
        componentID={componentId}
        categoryId={categoryIds[0]}
        members={`${membersCount} ${membersCount > 1 ? 'members' : 'member'}`}
      />
    </ResultRow>
  );
});
