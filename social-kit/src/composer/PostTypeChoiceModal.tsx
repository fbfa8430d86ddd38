/*
 * Shows a sheet whenever store.ui says so and leads on to the composer for a post or a poll, with
 * the target that the store holds.
 */
import { useCommunity } from '../data/communities';
import { Sheet } from '../elements/Sheet';
import { SheetRow } from '../elements/SheetRow';
import { useKitNavigation } from '../navigation/routes';
import { useSlice } from '../store/createSlice';
import { store } from '../store/store';

/** Asks what to write: `store.ui.openPostTypeChoiceModal({ … })`. Stands once, above all screens. */
export function PostTypeChoiceModal() {
  const navigation = useKitNavigation();
  const {
    showPostTypeChoiceModal: isOpen,
    targetId,
    targetType,
    targetName,
  } = useSlice(store.ui, (ui) => ui);
  const isForCommunity = targetType === 'community';
  // The store has only the target's id, while the route takes the community itself. For any other
  // target no id is passed.
  const { community } = useCommunity(isForCommunity && targetId ? targetId : undefined);

  function open(route: 'CreatePost' | 'CreatePoll') {
    // Until the community is there a press does nothing and the sheet stays open, since the route
    // would have to go without it.
    if (!targetId || !targetName || (isForCommunity && !community)) return;
    store.ui.closePostTypeChoiceModal();
    navigation.navigate(
      route,
      isForCommunity ? { targetId, targetType, community } : { targetId, targetType: 'user' },
    );
  }
  return (
    <Sheet isOpen={isOpen} onClose={store.ui.closePostTypeChoiceModal} label="What to write">
      <SheetRow label="Post" icon="postIconOutlined" onPress={() => open('CreatePost')} />
      <SheetRow label="Poll" icon="pollIcon" onPress={() => open('CreatePoll')} />
    </Sheet>
  );
}
