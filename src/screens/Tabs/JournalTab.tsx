/*
 * Shows the journal sections under a sticky header, together with the mini player. The list drives
 * the shared scroll animation through onScroll, and the header follows it.
 */
import { NavigationStickyHeader } from '@/components/frame/NavigationStickyHeader';
import { ProjectScreenContainer } from '@/components/frame/ProjectScreenContainer';
import { useScrollAnimation } from '@/components/frame/useScrollAnimation';
import { MiniPlayer } from '@/components/miniPlayer/MiniPlayer';
import { COLORS } from '@/theme/colors';
import { TabSections } from './TabSections';

/** The journal of one day. */
export function JournalTab() {
  // No paddingTop goes to the list below, so it keeps its default room for a header that lies over
  // it.
  const { scrollAnimation, onScroll } = useScrollAnimation();
  return (
    <ProjectScreenContainer
      header={
        <NavigationStickyHeader
          scrollAnimation={scrollAnimation}
          scrollTitle="Journal"
          scrollBackgroundColor={COLORS.utility.greyVeryDarkTransparentBackground}
        />
      }
    >
      <TabSections contextScreen="journal" onScroll={onScroll} />
      <MiniPlayer />
    </ProjectScreenContainer>
  );
}
