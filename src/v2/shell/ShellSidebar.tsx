/*
 * Connects the sidebar to the shell's stores: tabs and the profile place decide what is
 * highlighted, and each press closes the player before it opens its target.
 */
import { useStore } from '@/utils/createStore';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { Sidebar } from './Sidebar';
import { usePlace } from './usePlace';
import type { Shell } from './useShell';

/**
 * Where in the profile each shortcut leads. Every `SidebarShortcut` needs an entry here.
 */
const shortcutTargets = { downloads: 'downloads', bookmarks: 'list', notes: 'note' } as const;

type Props = { shell: Pick<Shell, 'places' | 'player' | 'tabs'> };

/** The tablet's column beside the tabs and the profile. The player covers those: a press here uncovers them. */
export function ShellSidebar({ shell: { places, player, tabs } }: Props) {
  const { sidebarWidth } = useV2Theme();
  const activeIndex = useStore(tabs.store, (state) => state.activeIndex);
  // An open profile passes -1 as the active index, which matches no tab, so none is highlighted.
  const isProfileOpen = !!usePlace(places, 'profile');
  const uncover = (open: () => void) => {
    player.close();
    open();
  };
  return (
    <Sidebar
      width={sidebarWidth}
      activeIndex={isProfileOpen ? -1 : activeIndex}
      onChange={(index) => uncover(() => tabs.press(index))}
      onPressShortcut={(key) => uncover(() => places.open({ at: 'profile', target: shortcutTargets[key] }))}
      onPressProfile={() => uncover(() => places.open({ at: 'profile' }))}
    />
  );
}
