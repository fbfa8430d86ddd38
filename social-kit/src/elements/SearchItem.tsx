import { memo } from 'react';
import { Text, View } from 'react-native';

import { useCategoryName } from '../data/communities';
import type { MentionCandidate } from '../data/search';
import { useKitNavigation } from '../navigation/routes';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { ResultRow } from './ResultRow';

export type SearchTarget = {
  targetId: string;
  targetType: 'community' | 'user';
  displayName: string;
  categoryIds?: readonly string[];
  avatarFileId?: string;
  avatarCustomUrl?: string;
  membersCount?: number;
};

type Props = {
  target: SearchTarget | MentionCandidate;
  onPress?: (target: SearchTarget | MentionCandidate) => void;
  /** Whether a press opens the community or the profile. */
  userProfileNavigateEnabled?: boolean;
};

/** What a search has found. A suggested mention is a person. */
export const SearchItem = memo(function SearchItem({
  target,
  onPress,
  userProfileNavigateEnabled = true,
}: Props) {
  const styles = useStyles();
  const navigation = useKitNavigation();
  const { displayName, avatarFileId, avatarCustomUrl } = target;
  const found = 'targetId' in target ? target : undefined;
  const isCommunity = found?.targetType === 'community';
  const category = useCategoryName(isCommunity ? found.categoryIds?.[0] : undefined);
  const id = found ? found.targetId : (target as MentionCandidate).userId;

  function open() {
    onPress?.(target);
    if (!userProfileNavigateEnabled) return;
    if (isCommunity) navigation.navigate('CommunityHome', { communityId: id, communityName: displayName });
    else navigation.navigate('UserProfile', { userId: id });
  }

  return (
    <ResultRow
      type={isCommunity ? 'community' : 'user'}
      id={id}
      name={displayName}
      avatarFileId={avatarFileId}
      avatarCustomUrl={avatarCustomUrl}
      onPress={open}
    >
      {!!category && (
        <View style={styles.chip}>
          <Text style={styles.chipText}>{category}</Text>
        </View>
      )}
      {isCommunity && found.membersCount !== undefined && (
        <Text style={styles.count}>
          {`${found.membersCount} ${found.membersCount === 1 ? 'member' : 'members'}`}
        </Text>
      )}
    </ResultRow>
  );
});

const useStyles = themed((colors) => ({
  chip: {
    alignSelf: 'flex-start',
    paddingVertical: 3,
    paddingHorizontal: 9,
    borderRadius: 12,
    backgroundColor: `${colors.primary}1F`,
  },
  chipText: { fontFamily: FONTS.regular, fontSize: 12, color: colors.primary },
  count: { fontFamily: FONTS.regular, fontSize: 13, color: colors.quiet },
}));
