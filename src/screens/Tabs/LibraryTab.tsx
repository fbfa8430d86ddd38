import { ProjectScreenContainer } from '@/components/frame/ProjectScreenContainer';
import { MiniPlayer } from '@/components/miniPlayer/MiniPlayer';
import { TabSections } from './TabSections';
import { STATUS_BAR_HEIGHT } from '@/theme/layout';

export const LibraryTab = () => (
  <ProjectScreenContainer type="justFlex">
    <TabSections contextScreen="library" paddingTop={STATUS_BAR_HEIGHT + 16} />
    <MiniPlayer />
  </ProjectScreenContainer>
);
