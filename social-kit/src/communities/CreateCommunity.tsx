import { useState } from 'react';
import { ActivityIndicator, Keyboard, Pressable, Text } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { KeyboardRoom } from '@/device/scrolling/KeyboardRoom';
import { useTerms } from '../configuration/terms';
import { isBlockedWord, text_contain_blocked_word } from '../data/blockedWord';
import { createCommunity } from '../data/communities';
import { useDraft } from '../data/drafts';
import { useUpload } from '../data/uploads';
import { FormHeader } from '../elements/FormHeader';
import type { KitScreenProps } from '../navigation/routes';
import { store } from '../store/store';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { CommunityFields } from './CommunityFields';
import { emptyForm, isWholeCommunity, type CommunityForm } from './communityForm';
import { MembersField } from './MembersField';

/** A new community, which then opens. */
export default function CreateCommunity({ navigation }: KitScreenProps<'CreateCommunity'>) {
  const styles = useStyles();
  const { top } = useSafeAreaInsets();
  const { community: term, lower } = useTerms();
  const { draft, change, discard, sentId } = useDraft('newCommunity', emptyForm);
  /** The form on its way. It stays in sight until the page has closed. */
  const [sent, setSent] = useState<CommunityForm>();
  const form = sent ?? draft;
  const { fileId, isLoading } = useUpload(form.cover);
  const isBusy = isLoading || !!sent;
  const canSend = isWholeCommunity(form) && !isBusy;

  async function send() {
    Keyboard.dismiss();
    setSent(form);
    try {
      const { communityId, displayName } = await createCommunity({
        displayName: form.name.trim(),
        description: form.description,
        isPublic: form.privacy === 'public',
        userIds: form.members.map(({ userId }) => userId),
        category: form.categoryId,
        avatarFileId: fileId,
        sentId,
      });
      discard();
      // The way back leads past the form.
      if (navigation.isFocused())
        navigation.replace('CommunityHome', { communityId, communityName: displayName });
    } catch (error) {
      setSent(undefined);
      store.ui.showToastMessage({
        toastMessage: isBlockedWord(error)
          ? text_contain_blocked_word
          : `Your ${lower.community} wasn't created. Please try again.`,
      });
    }
  }

  return (
    <KeyboardRoom style={[styles.page, { paddingTop: top }]}>
      <FormHeader title={`Create ${term}`} onClose={() => navigation.goBack()} />
      <CommunityFields form={form} change={change} isSent={!!sent}>
        {form.privacy === 'private' && (
          <MembersField members={form.members} onChange={(members) => change({ members })} />
        )}
        <Pressable
          role="button"
          disabled={!canSend}
          aria-busy={isBusy}
          onPress={() => void send()}
          style={({ pressed }) => [styles.button, (pressed || !canSend) && styles.dimmed]}
        >
          <Text style={styles.buttonText}>Create community </Text>
          {isBusy && <ActivityIndicator size="small" color="#FFFFFF" />}
        </Pressable>
      </CommunityFields>
    </KeyboardRoom>
  );
}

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
