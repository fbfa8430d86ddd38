/*
 * Lets the user change the name, description, category, privacy and cover of a community. The form
 * starts as a copy of the data in the route and then lives in local state, so typing touches
 * nothing outside. Saving checks the name, sends the form and goes back to the community's page
 * with the name the server returned. A failure keeps the page and all that was typed.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { KeyboardRoom } from '@/device/scrolling/KeyboardRoom';
import { alertNotTaken } from '../data/blockedWord';
import { updateCommunity } from '../data/communities';
import { useUpload } from '../data/uploads';
import { CloseButton } from '../elements/CloseButton';
import { FormHeader } from '../elements/FormHeader';
import type { KitScreenProps } from '../navigation/routes';
import { themed } from '../theme/themed';
import { CommunityFields } from './CommunityFields';
import type { CommunityForm } from './communityForm';

/**
 * Gives "12 / 30" for twelve characters out of thirty, but "0/ 30" for an empty field.
 */
const countRoom = (length: number, most: number) => (length ? `${length} / ${most}` : `0/ ${most}`);

/** Changes what a community is. Its page is left only for what the cloud has taken. */
export default function EditCommunity({ navigation, route }: KitScreenProps<'EditCommunity'>) {
  const styles = useStyles();
  const { top } = useSafeAreaInsets();
  const { communityId, displayName, description, categoryIds, isPublic, avatarFileId } =
    route.params.communityData;
  // Read once, when the screen mounts. Only the first category is edited, and a community with
  // none starts with an empty id. The empty members merely complete the type, as save doesn't send
  // them.
  const [form, setForm] = useState<CommunityForm>({
    name: displayName,
    description,
    categoryId: categoryIds[0] ?? '',
    privacy: isPublic ? 'public' : 'private',
    members: [],
  });
  const [isSending, setSending] = useState(false);
  // Follows only a newly picked cover. The avatarFileId of the route is for display and isn't what
  // save sends.
  const { fileId, isLoading } = useUpload(form.cover);
  // Keeps the error about a missing name hidden until the first attempt to save. From then on it
  // comes and goes as the name is typed.
  const [hasTried, setTried] = useState(false);
  const hasName = !!form.name.trim();

  async function save() {
    setTried(true);
    if (!hasName) return;
    Keyboard.dismiss();
    setSending(true);
    try {
      const { displayName: communityName } = await updateCommunity(communityId, {
        displayName: form.name.trim(),
        description: form.description,
        isPublic: form.privacy === 'public',
        category: form.categoryId,
        avatarFileId: fileId,
      });
      // With pop the navigator returns to the community's page already in the stack, and merge
      // keeps its other parameters, such as isModerator, while the name is renewed.
      if (navigation.isFocused())
        navigation.navigate('CommunityHome', { communityId, communityName }, { pop: true, merge: true });
    } catch (error) {
      // Frees the form before the alert, so the same text can be corrected and sent again.
      setSending(false);
      alertNotTaken(error, "Your changes weren't saved. Please try again.");
    }
  }

  return (
    <KeyboardRoom style={[styles.page, { paddingTop: top }]}>
      <FormHeader
        title="Edit Profile"
        left={<CloseButton />}
        action={{ label: 'Save', onPress: () => void save(), isBusy: isSending || isLoading }}
      />
      <CommunityFields
        form={form}
        change={(fields) => setForm((held) => ({ ...held, ...fields }))}
        isSent={isSending}
        avatarFileId={avatarFileId}
        countRoom={countRoom}
        nameError={hasTried && !hasName ? 'Community name is required!' : undefined}
      />
    </KeyboardRoom>
  );
}

const useStyles = themed((colors) => ({ page: { flex: 1, backgroundColor: colors.background } }));
