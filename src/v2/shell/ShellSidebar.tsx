import { useStore } from '@/utils/createStore';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { Sidebar } from './Sidebar';
import { usePlace } from './usePlace';
import type { Shell } from './useShell';

const shortcutTargets = { downloads: 'downloads', bookmarks: 'list', notes: 'note' } as const;

/** The tablet's column beside the tabs and the profile. */
export function ShellSidebar({ shell: { places, tabs } }: { shell: Shell }) {
  const { sidebarWidth } = useV2Theme();
  const activeIndex = useStore(tabs.store, (state) => state.activeIndex);
  const isProfileOpen = !!usePlace(places, 'profile');
  return (
    <Sidebar
      width={sidebarWidth}
      activeIndex={isProfileOpen ? -1 : activeIndex}
      onChange={tabs.press}
      onPressShortcut={(key) => places.open({ at: 'profile', target: shortcutTargets[key] })}
      onPressProfile={() => places.open({ at: 'profile' })}
    />
  );
}
