import type { ContentGroup } from '@/api/contentGroup/types';
import type { OnToast, PlaySessionByTitle, ProfileTarget } from '@/contexts/ShellContext';
import type { ColorScheme } from '@/theme/colorScheme';
import type { DiagnosticState } from '@/v2/diagnostic/types';
import type { MyListEntry } from './myList';

/** An empty list may still be on its way, or may not have been read. */
export type MyListLoad = { isLoading: boolean; hasFailed: boolean; retry: () => void };

export type ProfileFlowProps = DiagnosticState & {
  initialTarget?: ProfileTarget;
  onPressDiagnostic: () => void;
  onPressRetake: () => void;
  onPlaySession: PlaySessionByTitle;
  scheme: ColorScheme;
  onClose: () => void;
  myList: readonly MyListEntry[];
  myListLoad: MyListLoad;
  /** False when the item could not be removed. The member was told. */
  onRemoveRealMyListItem: (contentGroupId: string) => Promise<boolean>;
  onRemoveSessionFavorite: (lessonId: string) => void;
  onToast: OnToast;
  /** Gives the way there, once that is known. */
  findSavedGroup: (group: ContentGroup) => Promise<() => void>;
};
