/*
 * Lets the member change display name, description and picture, and saves them together. The form
 * starts from the user in the route's params; saving checks the name, uploads a picture where one
 * is needed, and then updates the user. The answer goes back into both the params and the form, so
 * the next save starts from what was stored. A failure leaves the form as typed and shows an
 * alert.
 */
import { useState } from 'react';
import { Keyboard, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { User } from 'social-client/types';
import { UserRepository } from 'social-client/UserRepository';

import { showAlert } from '@/device/dialogs';
import { KeyboardRoom } from '@/device/scrolling/KeyboardRoom';
import { KeyboardScroll } from '@/device/scrolling/KeyboardScroll';
import { alertNotTaken } from '../data/blockedWord';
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

/**
 * Holds for both fields, as the input's limit and as the second number of its count, such as
 * 12/100.
 */
const LONGEST = 100;

type ProfileForm = { name: string; about: string; photo?: ComposerMediaItem };

/**
 * Leaves `photo` out: it is set only by picking a new picture, and its absence means that the
 * present one stays.
 */
const formOf = ({ displayName, description }: User): ProfileForm => ({
  name: displayName,
  about: description,
});

/** What the network shows of the member. */
export default function EditProfile({ navigation, route }: KitScreenProps<'EditProfile'>) {
  const styles = useStyles();
  const { top } = useSafeAreaInsets();
  const { user } = route.params;
  const { userId, avatarFileId, avatarCustomUrl } = user;
  const [{ name, about, photo }, setForm] = useState(() => formOf(user));
  const [isSaving, setSaving] = useState(false);
  // An uploaded file comes before the custom address, which is shown while no file's address is at
  // hand.
  const present = useFile({ fileId: avatarFileId, imageSize: 'medium' }) ?? avatarCustomUrl;
  // Merges into the latest held form, so a change of one field keeps the others.
  const change = (fields: Partial<ProfileForm>) => setForm((held) => ({ ...held, ...fields }));

  /**
   * Uploads a new picture, or one that the profile has from another place. That one may be gone by now, and then the
   * profile is saved without it.
   */
  async function uploaded() {
    // Nothing to upload without a new picture if the profile already has a file, or has no custom
    // address either. Past this line there is a picked photo or a custom address, which the `!`
    // below relies on.
    if (!photo && (avatarFileId || !avatarCustomUrl)) return undefined;
    const uploading = uploadImageFile({ uri: photo?.url ?? avatarCustomUrl!, name: photo?.fileName });
    // A failed upload of a picked photo is thrown on to `save`, and the profile isn't written. For
    // the custom address the failure becomes an empty list, so `file` is undefined and the other
    // fields are still saved.
    const [file] = await (photo ? uploading : uploading.catch(() => []));
    return file?.fileId;
  }

  async function send() {
    // The upload must come first, since the update refers to the picture by its file id. Without
    // an id the field is left out of the update.
    const fileId = await uploaded();
    const { data } = await UserRepository.updateUser(userId, {
      displayName: name,
      description: about,
      ...(fileId && { avatarFileId: fileId }),
    });
    return data;
  }

  async function save() {
    Keyboard.dismiss();
    // Trimming serves this check alone: a name of three spaces is refused, but " Ana " is sent
    // with its spaces.
    if (!name.trim()) {
      showAlert('', 'Display name is required!');
      return;
    }
    setSaving(true);
    try {
      const saved = await send();
      // The next save reads `user` from the params, so a picture stored just now counts as the
      // present one and isn't uploaded again.
      navigation.setParams({ user: saved });
      // Also drops the picked photo, which would otherwise be uploaded with each later save.
      setForm(formOf(saved));
    } catch (error) {
      alertNotTaken(error, "Your profile wasn't saved. Please try again.");
    }
    // Reached after success and failure alike, because the catch doesn't throw again; without it
    // the overlay would stay and Save would remain disabled.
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
