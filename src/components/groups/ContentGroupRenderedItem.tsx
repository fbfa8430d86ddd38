/*
 * Chooses the card component for one group by the cell type of its list. The props that concern
 * the list are taken out first, and the remaining `card` props go whole to some cards, while
 * others get only the item and the handlers they are given here.
 */
import { StyleSheet, View } from 'react-native';

import type { TabSection } from '@/api/appData/types';
import { AuthorCarouselCard } from './AuthorCarouselCard';
import type { CardProps } from './cardProps';
import { DefaultCarouselCard } from './DefaultCarouselCard';
import { FullWidthCarouselCard } from './FullWidthCarouselCard';
import { PlayProgressCard } from './PlayProgressCard';
import { SimpleCard } from './SimpleCard';
import { SimpleCard2 } from './SimpleCard2';
import { WideCarouselCard } from './WideCarouselCard';

type Props = CardProps & {
  /** Its cell type chooses the card: the section's `style`, or its `seeAllConfig` on a screen of its own. */
  style?: TabSection['style'];
  /**
   * Read only for its type, which decides whether author cards show their rank.
   */
  section?: TabSection;
  onlyOneIsVisible?: boolean;
  index?: number;
};

/** A group as the card that its list asks for. */
export function ContentGroupRenderedItem({ style, section, onlyOneIsVisible, index, ...card }: Props) {
  const { item, onPress, onGoToContentGroup } = card;
  // Without a `style` the cell type is undefined and ends in the default card, as does a type that
  // has no case here.
  switch (style?.cellType) {
    case 'largeCarousel':
      return (
        <FullWidthCarouselCard
          item={item}
          onGoToContentGroup={onGoToContentGroup}
          onlyOneIsVisible={onlyOneIsVisible}
        />
      );
    case 'wideList':
      return <WideCarouselCard {...card} />;
    // The same card as for `wideList`, differing only in `imageFirst`.
    case 'listCard':
      return <WideCarouselCard {...card} imageFirst />;
    case 'simpleCard':
      return (
        <View style={styles.inGrid}>
          <SimpleCard {...card} />
        </View>
      );
    case 'simpleCard2':
      return <SimpleCard2 item={item} />;
    case 'playProgressCard':
      return (
        <View style={styles.inGrid}>
          <PlayProgressCard item={item} onPress={onPress} />
        </View>
      );
    // `ContentGroupsWithRows` draws these itself.
    case 'pillarCard':
      return null;
    // This card names its group `collection` instead of `item`, and needs the `index` for the rank
    // it may show.
    case 'authorCarousel':
      return (
        <AuthorCarouselCard
          collection={item}
          onPress={onPress}
          index={index}
          showTrendingRank={section?.type === 'trendingAuthors'}
        />
      );
    default:
      return <DefaultCarouselCard {...card} />;
  }
}

/**
 * The padding of 8 lies on both sides, so two such cards side by side stand 16 apart.
 */
const styles = StyleSheet.create({ inGrid: { paddingHorizontal: 8 } });
