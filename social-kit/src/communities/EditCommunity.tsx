import { useState } from 'react';
import { Keyboard } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { showAlert } from '@/device/dialogs';
import { KeyboardRoom } from '@/device/scrolling/KeyboardRoom';
import { isBlockedWord, text_contain_blocked_word } from '../data/blockedWord';
import { updateCommunity } from '../data/communities';
import { editOf, useDraft } from '../data/drafts';
import { useUpload } from '../data/uploads';
import { CloseButton } from '../elements/CloseButton';
import { FormHeader } from '../elements/FormHeader';
import type { KitScreenProps } from '../navigation/routes';
import { themed } from '../theme/themed';
import { CommunityFields } from './CommunityFields';
import type { CommunityForm } from './communityForm';

const countRoom = (length: number, most: number) => (length ? `${length} / ${most}` : `0/ ${most}`);

/** Changes what a community is. Its page is left only for what the cloud has taken. */
export default function EditCommunity({ navigation, route }: KitScreenProps<'EditCommunity'>) {
  const styles = useStyles();
  const { top } = useSafeAreaInsets();
  const { communityId, displayName, description, categoryIds, isPublic, avatarFileId } =
    route.params.communityData;
  const stored: CommunityForm = {
    name: displayName,
    description,
    categoryId: categoryIds[0] ?? '',
    privacy: isPublic ? 'public' : 'private',
    members: [],
  };
  const { draft, change, discard } = useDraft(
    editOf(`community/${communityId}`, JSON.stringify(stored)),
    stored,
  );
  /** The form on its way. It stays in sight until the page has closed. */
  const [sent, setSent] = useState<CommunityForm>();
  const form = sent ?? draft;
  const { fileId, isLoading } = useUpload(form.cover);
  const [hasTried, setTried] = useState(false);
  const hasName = !!form.name.trim();

  async function save() {
    setTried(true);
    if (!hasName) return;
    Keyboard.dismiss();
    setSent(form);
    try {
      const { displayName: communityName } = await updateCommunity(communityId, {
        displayName: form.name.trim(),
        description: form.description,
        isPublic: form.privacy === 'public',
        category: form.categoryId,
        avatarFileId: fileId,
      });
      discard();
      if (navigation.isFocused())
        navigation.navigate('CommunityHome', { communityId, communityName }, { pop: true, merge: true });
    } catch (error) {
      setSent(undefined);
      showAlert(
        '',
        isBlockedWord(error) ? text_contain_blocked_word : "Your changes weren't saved. Please try again.",
      );
    }
  }

  return (
    <KeyboardRoom style={[styles.page, { paddingTop: top }]}>
      <FormHeader
        title="Edit Profile"
        left={
          <CloseButton
            onPress={() => {
              discard();
              navigation.goBack();
            }}
          />
        }
        action={{ label: 'Save', onPress: () => void save(), isBusy: !!sent || isLoading }}
      />
      <CommunityFields
        form={form}
        change={change}
        isSent={!!sent}
        avatarFileId={avatarFileId}
        countRoom={countRoom}
        nameError={hasTried && !hasName ? 'Community name is required!' : undefined}
      />
    </KeyboardRoom>
  );
}

const useStyles = themed((colors) => ({ page: { flex: 1, backgroundColor: colors.background } }));
