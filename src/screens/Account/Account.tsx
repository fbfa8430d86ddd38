/*
 * Puts the account tabs under a sticky header, with the mini player after them.
 */
import { NavigationStickyHeader } from '@/components/frame/NavigationStickyHeader';
import { ProjectScreenContainer } from '@/components/frame/ProjectScreenContainer';
import { useScrollAnimation } from '@/components/frame/useScrollAnimation';
import { MiniPlayer } from '@/components/miniPlayer/MiniPlayer';
import { TabSections } from '@/screens/Tabs/TabSections';
import { COLORS } from '@/theme/colors';
import { AccountHeader } from './AccountHeader';

/** The member's own page: figures, notes and downloads. */
export default function Account() {
  // Both halves must come from the same call: the list reports its scrolling through `onScroll`,
  // and the sticky header follows it through `scrollAnimation`. The member's name isn't in the
  // sticky header but scrolls away with the list, as its first part.
  const { scrollAnimation, onScroll } = useScrollAnimation();
  return (
    <ProjectScreenContainer
      header={
        <NavigationStickyHeader
          scrollAnimation={scrollAnimation}
          scrollTitle="Your progress"
          scrollBackgroundColor={COLORS.utility.greyVeryDarkTransparentBackground}
          hasSimpleBack
        />
      }
    >
      <TabSections contextScreen="account" onScroll={onScroll} ListHeaderComponent={<AccountHeader />} />
      <MiniPlayer addChinPadding />
    </ProjectScreenContainer>
  );
}
