/*
 * Builds the page for finding communities from three separate queries: recommended, trending and
 * categories. Each result goes to its own `ExploreSection`, which shows loading or failure, offers
 * the retry and disappears when the answer is empty, so one part can fail while the others stay
 * usable. The contents are created before a section decides whether to show them, which is why the
 * data is read with `?.`. Presses lead to one community, one category or a full list.
 */
import { Pressable, ScrollView, Text, View } from 'react-native';
import { CategoryRepository } from 'social-client/CategoryRepository';
import { CommunityRepository } from 'social-client/CommunityRepository';
import type { Community } from 'social-client/types';

import { useTerms } from '../configuration/terms';
import { useMany } from '../data/useMany';
import { AvatarElement } from '../elements/AvatarElement';
import { formatNumber } from '../elements/formatNumber';
import { SearchIcon } from '../elements/icons';
import { useKitNavigation } from '../navigation/routes';
import { useKitTheme } from '../theme/ThemeProvider';
import { CategoryAvatar } from './CategoryAvatar';
import { CreateCommunityButton } from './CreateCommunityButton';
import { ExploreSection } from './ExploreSection';
import { RecommendedRow } from './RecommendedRow';
import { useExploreStyles } from './useExploreStyles';

/**
 * The room kept while the section loads. It has to agree with the height that the row really
 * takes, or what lies below moves when the content arrives.
 */
const RECOMMENDED_HEIGHT = 171;
/**
 * The count is both the limit of the query and a factor of the room kept: 5 rows of 64 make 320. A
 * shorter answer takes less, and the parts below then move up.
 */
const TRENDING = { count: 5, height: 64 };
/** In two columns. */
const CATEGORIES = { count: 8, height: 62 };

/** Communities to find: new ones for the member, the largest, and all by what they are about. */
export function Explore() {
  const styles = useExploreStyles();
  const { baseShade2 } = useKitTheme();
  const { lower } = useTerms();
  const navigation = useKitNavigation();
  // Asks only for communities the member hasn't joined.
  const recommended = useMany(CommunityRepository.getCommunities, { membership: 'notMember', limit: 10 });
  const trending = useMany(CommunityRepository.getTrendingCommunities, { limit: TRENDING.count });
  // Eight categories in two columns are 4 rows of 62, so 248 is kept free. The count should stay
  // even, since an odd one would reserve half a row.
  const categories = useMany(CategoryRepository.getCategories, { limit: CATEGORIES.count });

  // Shared by the recommended and the trending communities, so both open in the same way.
  const open = ({ communityId, displayName }: Community) =>
    navigation.navigate('CommunityHome', { communityId, communityName: displayName });
  // Recommended and trending both lead to the list of all communities, not to a longer version of
  // their own.
  const viewAll = () => navigation.navigate('AllNetworks');

  // The trending numbers are positions in the answer, `index + 1`, so they are right only while
  // the records are drawn in the order they came.
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      style={styles.page}
      contentContainerStyle={styles.content}
    >
      <Pressable role="link" onPress={() => navigation.navigate('CommunitySearch')} style={styles.search}>
        <SearchIcon color={baseShade2} width={18} height={18} />
        <Text style={styles.detail}>{`Search ${lower.communities}`}</Text>
      </Pressable>

      <ExploreSection
        title="Recommended for you"
        live={recommended}
        what="communities"
        height={RECOMMENDED_HEIGHT}
        onViewAll={viewAll}
      >
        <RecommendedRow communities={recommended.data} onPress={open} />
      </ExploreSection>

      <ExploreSection
        title="Trending"
        live={trending}
        what="communities"
        height={TRENDING.count * TRENDING.height}
        onViewAll={viewAll}
      >
        {trending.data?.map((community, index) => (
          <Pressable
            key={community.communityId}
            role="button"
            onPress={() => open(community)}
            style={styles.trendingItem}
          >
            <Text style={styles.trendingNumber}>{index + 1}</Text>
            <AvatarElement
              avatarId={community.avatarFileId}
              targetType="community"
              style={styles.trendingAvatar}
            />
            <View style={styles.texts}>
              <Text numberOfLines={1} style={styles.name}>
                {community.displayName}
              </Text>
              <Text style={styles.detail}>{`${formatNumber(community.membersCount)} members`}</Text>
            </View>
          </Pressable>
        ))}
      </ExploreSection>

      <ExploreSection
        title="Categories"
        live={categories}
        what="categories"
        height={(CATEGORIES.count / 2) * CATEGORIES.height}
        onViewAll={() => navigation.navigate('CategoryList')}
      >
        <View style={styles.categories}>
          {categories.data?.map(({ categoryId, name, avatarFileId }) => (
            <Pressable
              key={categoryId}
              role="button"
              onPress={() => navigation.navigate('CommunityList', { categoryId, categoryName: name })}
              style={styles.category}
            >
              <CategoryAvatar fileId={avatarFileId} size={46} />
              <Text numberOfLines={1} style={[styles.name, styles.texts]}>
                {name}
              </Text>
            </Pressable>
          ))}
        </View>
      </ExploreSection>

      <View style={styles.section}>
        <CreateCommunityButton />
      </View>
    </ScrollView>
  );
}
