/*
 * Joins the form of useNewPost to the shared composer page, with Post as its action.
 */
import { useUser } from '../data/users';
import type { KitScreenProps } from '../navigation/routes';
import { useAuth } from '../session/AuthContextProvider';
import { AttachmentBar } from './AttachmentBar';
import { RozadPostComposerPage } from './RozadPostComposerPage';
import { useNewPost } from './useNewPost';

/** A new post. What is unfinished is found here again, whenever the member returns. */
export default function CreatePost({ route: { params } }: KitScreenProps<'CreatePost'>) {
  const { form, submit, ...page } = useNewPost(params);
  // The attachment bar depends on this user: it appears once the user is there with at least one
  // role, and goes away while the post is being sent.
  const me = useUser(useAuth().client.userId);
  return (
    <RozadPostComposerPage
      {...page}
      form={form}
      action={{ label: 'Post', onPress: submit, disabled: !form.isWhole }}
    >
      {!!me?.roles.length && !form.isSending && <AttachmentBar form={form} />}
    </RozadPostComposerPage>
  );
}
