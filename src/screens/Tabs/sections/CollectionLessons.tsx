/*
 * Draws the first collection of a section as a panel of its lessons. Each item is a copy of the
 * collection cut down to one lesson, which lets the shared group renderer draw it. Presses on an
 * item and on "see all" end in the same function.
 */
import { StyleSheet } from 'react-native';
import { useNavigation } from '@react-navigation/native';

import { ContentGroupRenderedItem } from '@/components/groups/ContentGroupRenderedItem';
import { Section } from '@/components/sections/Section';
import { SectionItems } from '@/components/sections/SectionItems';
import { isSectionDrawn, isSeeAllDue } from '@/components/sections/sectionRules';
import type { SectionProps } from '@/screens/Tabs/types';
import { COLORS } from '@/theme/colors';
import { RADIUS } from '@/theme/layout';
import { CollectionFacts } from './CollectionFacts';

/** The lessons of one collection, on a ground of their own. Each leads to all of them. */
export function CollectionLessons({ section, onSeeAll }: SectionProps) {
  const navigation = useNavigation();
  // Further collections in the list are not drawn.
  const collection = section.list?.at(0);
  if (!isSectionDrawn(section, section.list)) return null;

  // The lessons come from the collection, so wherever renderItem has a lesson there is a
  // collection too. The non-null assertion below rests on that.
  const lessons = collection?.data ?? [];
  function open() {
    // New lessons go where the caller's onSeeAll leads. Other types open the details with the
    // whole collection, not with the one-lesson copy given to the item.
    if (section.type === 'userNewLessons') onSeeAll();
    else if (collection) navigation.navigate('CollectionDetails', { collection, context: section.title });
  }

  return (
    <Section
      title={section.title || collection?.title || 'Collection'}
      cellType={section.style?.cellType}
      onSeeAll={collection && isSeeAllDue(section, lessons.length) ? open : undefined}
      style={styles.panel}
    >
      <CollectionFacts section={section} totalPlays={collection?.totalPlays} />
      <SectionItems
        section={section}
        items={lessons}
        renderItem={(lesson) => (
          <ContentGroupRenderedItem
            item={{ ...collection!, data: [lesson], highlightItemId: lesson.id }}
            style={section.style}
            section={section}
            onPress={open}
            onGoToContentGroup={open}
          />
        )}
      />
    </Section>
  );
}

/**
 * The hidden overflow cuts the content off at the rounded corners.
 */
const styles = StyleSheet.create({
  panel: {
    width: 'auto',
    marginHorizontal: 8,
    marginBottom: 32,
    paddingVertical: 16,
    borderRadius: RADIUS.big,
    overflow: 'hidden',
    backgroundColor: COLORS.blueGrey4,
  },
});
