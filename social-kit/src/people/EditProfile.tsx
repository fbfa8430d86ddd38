import { useState } from 'react';
import { Keyboard, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { UserRepository } from 'social-client/UserRepository';

import { showAlert } from '@/device/dialogs';
import { KeyboardRoom } from '@/device/scrolling/KeyboardRoom';
import { KeyboardScroll } from '@/device/scrolling/KeyboardScroll';
import { isBlockedWord, text_contain_blocked_word } from '../data/blockedWord';
import { editOf, useDraft } from '../data/drafts';
import { uploadImageFile, useFile } from '../data/files';
import type { ComposerMediaItem } from '../data/uploads';
import { BackButton } from '../elements/BackButton';
import { FieldLabel } from '../elements/FieldLabel';
import { FormHeader } from '../elements/FormHeader';
import { LoadingOverlay } from '../elements/LoadingOverlay';
import { TextField } from '../elements/TextField';
import type { KitScreenProps } from '../navigation/routes';
import { themed } from '../theme/themed';
import { ProfilePhoto } from './ProfilePhoto';

const LONGEST = 100;

type ProfileForm = { name: string; about: string; photo?: ComposerMediaItem };

/** What the network shows of the member. */
export default function EditProfile({ navigation, route }: KitScreenProps<'EditProfile'>) {
  const styles = useStyles();
  const { top } = useSafeAreaInsets();
  const { userId, displayName, description, avatarFileId, avatarCustomUrl } = route.params.user;
  const stored: ProfileForm = { name: displayName, about: description };
  const { draft, change, discard } = useDraft(editOf(`profile/${userId}`, JSON.stringify(stored)), stored);
  const [isSaving, setSaving] = useState(false);
  const present = useFile({ fileId: avatarFileId, imageSize: 'medium' }) ?? avatarCustomUrl;
  const { name, about, photo } = draft;

  /** Only what the cloud doesn't have: a new picture, or one from elsewhere. */
  async function uploaded() {
    const uri = photo?.url ?? (avatarFileId ? undefined : avatarCustomUrl);
    if (!uri) return undefined;
    const [file] = await uploadImageFile({ uri, name: photo?.fileName });
    return file.fileId;
  }

  async function send() {
    const fileId = await uploaded();
    const { data: user } = await UserRepository.updateUser(userId, {
      displayName: name,
      description: about,
      ...(fileId && { avatarFileId: fileId }),
    });
    return user;
  }

  async function save() {
    Keyboard.dismiss();
    if (!name.trim()) {
      showAlert('', 'Display name is required!');
      return;
    }
    setSaving(true);
    try {
      navigation.setParams({ user: await send() });
      discard();
    } catch (error) {
      showAlert(
        '',
        isBlockedWord(error) ? text_contain_blocked_word : "Your profile wasn't saved. Please try again.",
      );
    }
    setSaving(false);
  }

  return (
    <KeyboardRoom style={[styles.page, { paddingTop: top }]}>
      <FormHeader
        title="Edit Profile"
        left={<BackButton />}
        action={{ label: 'Save', onPress: () => void save(), disabled: isSaving }}
      />
      <View style={styles.body}>
        <KeyboardScroll keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
          <ProfilePhoto photo={photo?.url ?? present} onPick={(picked) => change({ photo: picked })} />
          <View>
            <FieldLabel title="Display name" isRequired count={`${name.length}/${LONGEST}`} />
            <TextField
              aria-label="Display name"
              value={name}
              onChangeText={(text) => change({ name: text })}
              maxLength={LONGEST}
            />
          </View>
          <View>
            <FieldLabel title="About" count={`${about.length}/${LONGEST}`} />
            <TextField
              aria-label="About"
              value={about}
              onChangeText={(text) => change({ about: text })}
              maxLength={LONGEST}
            />
          </View>
        </KeyboardScroll>
        <LoadingOverlay isLoading={isSaving} loadingText="Loading..." />
      </View>
    </KeyboardRoom>
  );
}

const useStyles = themed((colors) => ({
  page: { flex: 1, backgroundColor: colors.background },
  body: { flex: 1 },
  form: { width: '100%', maxWidth: 720, alignSelf: 'center', gap: 24, padding: 16, paddingTop: 24 },
}));
