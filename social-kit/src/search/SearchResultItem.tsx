import { memo } from 'react';
import type { Community, User } from 'social-client/types';

import { ComponentID, ElementID, PageID } from '../configuration/ids';
import { CategoryElement } from '../elements/CategoryElement';
import { KitIcon } from '../elements/KitIcon';
import { ResultRow } from '../elements/ResultRow';
import { TextElement } from '../elements/TextElement';
import { useKitNavigation } from '../navigation/routes';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { useKitTheme } from '../theme/ThemeProvider';

type Props = { item: Community | User; pageId?: string; componentId?: string };

/** A community with what it is about, or a person. */
export const SearchResultItem = memo(function SearchResultItem({
  item,
  pageId: pageID = PageID.WildCardPage,
  componentId: componentID = ComponentID.WildCardComponent,
}: Props) {
  const styles = useStyles();
  const { base, primary } = useKitTheme();
  const navigation = useKitNavigation();
  const { displayName, avatarFileId } = item;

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
      {categoryIds.length > 0 && (
        <CategoryElement
          pageID={pageID}
          componentID={componentID}
          elementID={ElementID.community_category_name}
          categoryId={categoryIds[0]}
          style={styles.chip}
        />
      )}
      <TextElement
        pageID={pageID}
        componentID={componentID}
        elementID={ElementID.community_members_count}
        text={`${membersCount} ${membersCount > 1 ? 'members' : 'member'}`}
        style={styles.count}
      />
    </ResultRow>
  );
});

const useStyles = themed((colors) => ({
  chip: {
    alignSelf: 'flex-start',
    paddingVertical: 3,
    paddingHorizontal: 9,
    borderRadius: 12,
    overflow: 'hidden',
    fontFamily: FONTS.regular,
    fontSize: 12,
    color: colors.primary,
    backgroundColor: `${colors.primary}1F`,
  },
  count: { fontFamily: FONTS.regular, fontSize: 13, color: colors.quiet },
}));
