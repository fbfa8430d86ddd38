/*
 * Shows a full window with the member's communities and opens the post or poll form for the chosen
 * one. The parent owns `visible`, while this component only remembers that a choice was made, so
 * as to drop the closing animation. A press on a row marks the choice, tells the parent and then
 * navigates. Closing without a choice keeps the slide.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Community } from 'social-client/types';

import { useSystemBack } from '@/device/back';
import { Modal } from '@/device/modal/Modal';
import { useTerms } from '../configuration/terms';
import { useCommunities } from '../data/communities';
import { FormHeader } from '../elements/FormHeader';
import { LiveList } from '../elements/LiveList';
import { CommunityRow } from '../explore/CommunityRow';
import { useKitNavigation } from '../navigation/routes';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import type { PostType } from './CreateMenu';

type Props = {
  visible: boolean;
  onClose: () => void;
  /**
   * Has to make `visible` false right away: if the window were still visible at the next render,
   * `hasChosen` would be reset and the slide would come back.
   */
  onSelect: () => void;
  postType?: PostType;
};

/** Asks in which community to write. */
export function CreatePostChooseTargetModal({ visible, onClose, onSelect, postType }: Props) {
  const styles = useStyles();
  const { communities } = useTerms();
  const { top } = useSafeAreaInsets();
  const navigation = useKitNavigation();
  const joined = useCommunities();
  useSystemBack(onClose, visible);
  // Once a community is chosen, the window is removed at once: while it fades out it would take the focus back from the
  // form, and with it what is being typed.
  const [hasChosen, setHasChosen] = useState(false);
  // Sets state during render, which React allows for a component's own state if a condition ends
  // it. The next pass finds `hasChosen` false and goes on, so a window opened again has its slide
  // back.
  if (visible && hasChosen) setHasChosen(false);

  // The three steps run in one press handler, so React batches the state updates: the window gets
  // `visible` false and the animation 'none' in the same render.
  function choose(community: Community) {
    setHasChosen(true);
    onSelect();
    const target = { targetId: community.communityId, targetType: 'community', community } as const;
    // Only 'poll' leads to the poll form. A missing `postType` opens the post form, just as 'post'
    // does.
    navigation.navigate(postType === 'poll' ? 'CreatePoll' : 'CreatePost', target);
  }

  return (
    <Modal
      visible={visible}
      animationType={hasChosen ? 'none' : 'slide'}
      onRequestClose={onClose}
      aria-label="Post To"
    >
      <View style={[styles.page, { paddingTop: Math.max(top, 12) }]}>
        <FormHeader title="Post To" onClose={onClose} />
        <LiveList
          live={joined}
          keyOf={({ communityId }) => communityId}
          row={(community) => <CommunityRow community={community} onPress={choose} />}
          what="communities"
          head={<Text style={styles.label}>{`My ${communities}`}</Text>}
          contentContainerStyle={styles.list}
        />
      </View>
    </Modal>
  );
}

const useStyles = themed((colors) => ({
  page: { flex: 1, backgroundColor: colors.background },
  label: { padding: 16, fontFamily: FONTS.regular, fontSize: 17, color: colors.base, opacity: 0.4 },
  list: { width: '100%', maxWidth: 720, alignSelf: 'center', paddingBottom: 50 },
}));
