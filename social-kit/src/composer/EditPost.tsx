/*
 * Edits an existing post on the shared composer page, where Save waits for a loaded, whole and
 * changed form.
 */
import { idIfPrivate } from '../data/communities';
import type { KitScreenProps } from '../navigation/routes';
import { RozadPostComposerPage } from './RozadPostComposerPage';
import { useEditedPost } from './useEditedPost';

/** An own post, to be changed. */
export default function EditPost({ navigation, route }: KitScreenProps<'EditPost'>) {
  const { post, community } = route.params;
  const { form, isLoading, save } = useEditedPost(post, 'page');

  async function submit() {
    // The member may leave while the save is running, and going back would then close some other
    // screen. A save that fails keeps the page open.
    if ((await save()) && navigation.isFocused()) navigation.goBack();
  }
  return (
    <RozadPostComposerPage
      isEdited
      form={form}
      heading="Edit Post"
      privateCommunityId={idIfPrivate(community)}
      action={{
        label: 'Save',
        onPress: () => void submit(),
        disabled: isLoading || !form.isWhole || !form.isChanged,
      }}
    />
  );
}
