/*
 * Collects what a new community needs and sends it. The draft and the sending state live in
 * useForm, while useUpload follows the picked cover and gives the file id that goes into the
 * request. The button works only when the form is whole and neither the upload nor the request is
 * running. A community that was created takes the place of this screen, and a failed attempt
 * leaves the form where it was.
 */
import { ActivityIndicator, Keyboard, Pressable, Text } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { KeyboardRoom } from '@/device/scrolling/KeyboardRoom';
import { useTerms } from '../configuration/terms';
import { alertNotTaken } from '../data/blockedWord';
import { createCommunity } from '../data/communities';
import { useUpload } from '../data/uploads';
import { useForm } from '../data/useForm';
import { FormHeader } from '../elements/FormHeader';
import type { KitScreenProps } from '../navigation/routes';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { CommunityFields } from './CommunityFields';
import { emptyForm, isWholeCommunity } from './communityForm';
import { MembersField } from './MembersField';

/** A new community, which then opens. */
export default function CreateCommunity({ navigation }: KitScreenProps<'CreateCommunity'>) {
  const styles = useStyles();
  // This screen draws its own header, so it must keep clear of the status bar itself.
  const { top } = useSafeAreaInsets();
  const { community: term, lower } = useTerms();
  const { draft: form, change, isSending, send } = useForm('newCommunity', emptyForm);
  const { fileId, isLoading } = useUpload(form.cover);
  // Sending waits for the upload too: a request made before it ends could go out without the file
  // id of the cover.
  const isBusy = isLoading || isSending;
  const canSend = isWholeCommunity(form) && !isBusy;

  async function submit() {
    Keyboard.dismiss();
    // The draft arrives as an argument and is turned into the request here. A name typed as "
    // Hikers " is sent as "Hikers", while the description goes out as typed. Only the privacy
    // 'public' gives isPublic true, and the members shrink to their ids. If the request fails, the
    // second function tells the user and created is empty, so the screen stays.
    const created = await send(
      ({ name, description, privacy, members, categoryId, sentId }) =>
        createCommunity({
          displayName: name.trim(),
          description,
          isPublic: privacy === 'public',
          userIds: members.map(({ userId }) => userId),
          category: categoryId,
          avatarFileId: fileId,
          sentId,
        }),
      (error) => alertNotTaken(error, `Your ${lower.community} wasn't created. Please try again.`),
    );
    // Replaces the form: the way back from the new community must not lead to it.
    if (created && navigation.isFocused())
      navigation.replace('CommunityHome', {
        communityId: created.communityId,
        communityName: created.displayName,
      });
  }

  // The field for members is drawn only while the privacy is 'private'. The button sits inside
  // CommunityFields as a child, so it comes with the fields and not in a bar of its own.
  return (
    <KeyboardRoom style={[styles.page, { paddingTop: top }]}>
      <FormHeader title={`Create ${term}`} onClose={() => navigation.goBack()} />
      <CommunityFields form={form} change={change} isSent={isSending}>
        {form.privacy === 'private' && (
          <MembersField members={form.members} onChange={(members) => change({ members })} />
        )}
        <Pressable
          role="button"
          disabled={!canSend}
          aria-busy={isBusy}
          onPress={() => void submit()}
          style={({ pressed }) => [styles.button, (pressed || !canSend) && styles.dimmed]}
        >
          <Text style={styles.buttonText}>Create community </Text>
          {isBusy && <ActivityIndicator size="small" color="#FFFFFF" />}
        </Pressable>
      </CommunityFields>
    </KeyboardRoom>
  );
}

/**
 * The dimmed style serves two cases: a button being pressed and one that can't be used yet.
 */
const useStyles = themed((colors) => ({
  page: { flex: 1, backgroundColor: colors.background },
  button: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderRadius: 25,
    backgroundColor: colors.primary,
  },
  dimmed: { opacity: 0.5 },
  buttonText: { fontFamily: FONTS.semibold, fontSize: 16, color: '#FFFFFF' },
}));
