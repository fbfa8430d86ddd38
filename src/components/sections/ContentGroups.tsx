/*
 * Draws a section of content groups by joining three parts: sectionRules decides whether the
 * section and its "All" button appear, Section draws the header, and SectionItems lays out the
 * cards. A section of type 'goalsList' gets simple goal cards, and other types go through
 * ContentGroupRenderedItem, which receives the section and its style.
 */
import type { TabSection } from '@/api/appData/types';
import type { ContentGroup } from '@/api/contentGroup/types';
import type { CardProps } from '@/components/groups/cardProps';
import { ContentGroupRenderedItem } from '@/components/groups/ContentGroupRenderedItem';
import { SimpleGoalCard } from '@/components/groups/SimpleGoalCard';
import { Section } from './Section';
import { SectionItems } from './SectionItems';
import { isSectionDrawn, isSeeAllDue } from './sectionRules';

type Props = Pick<CardProps, 'onPress' | 'onGoToContentGroup'> & {
  section: TabSection<ContentGroup>;
  title?: string;
  /** An empty section is drawn, too, with its text for that. */
  isAlwaysDrawn?: boolean;
  onSeeAll?: () => void;
};

/** A section of groups, each drawn as the card that the section asks for. */
export function ContentGroups({ section, title, isAlwaysDrawn, onSeeAll, ...presses }: Props) {
  // A missing list is treated as an empty one. An empty section still gets past the next line with
  // isAlwaysDrawn or forceSeeAll, and SectionItems then shows its placeholder text.
  const groups = section.list ?? [];
  if (!isAlwaysDrawn && !isSectionDrawn(section, groups)) return null;
  return (
    <Section
      title={title}
      cellType={section.style?.cellType}
      onSeeAll={isSeeAllDue(section) ? onSeeAll : undefined}
    >
      <SectionItems
        section={section}
        items={groups}
        renderItem={(group, index) =>
          section.type === 'goalsList' ? (
            <SimpleGoalCard item={group} onPress={presses.onPress} />
          ) : (
            <ContentGroupRenderedItem
              {...presses}
              item={group}
              style={section.style}
              section={section}
              index={index}
              onlyOneIsVisible={groups.length === 1}
            />
          )
        }
      />
    </Section>
  );
}
