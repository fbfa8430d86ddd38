/*
 * Lays out the fields that describe a community: cover, name, description, category and privacy.
 * It holds no state: values come from `form`, and each edit goes back through `change`, so the
 * owner of the form decides what is kept. Further questions and the page's button come in as
 * children, at the end of the same scrolling column.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { KeyboardScroll } from '@/device/scrolling/KeyboardScroll';
import { useTerms } from '../configuration/terms';
import { FieldLabel } from '../elements/FieldLabel';
import { TextField } from '../elements/TextField';
import { themed } from '../theme/themed';
import { CategoryField } from './CategoryField';
import { LONGEST_DESCRIPTION, LONGEST_NAME, type CommunityForm } from './communityForm';
import { CoverField } from './CoverField';
import { PrivacyField } from './PrivacyField';

type Props = {
  form: CommunityForm;
  /**
   * Gets only the fields that were touched, such as `{ name: 'Chess' }`, so the owner must merge
   * them into the form and not replace it.
   */
  change: (fields: Partial<CommunityForm>) => void;
  /** On its way: nothing changes any more. */
  isSent: boolean;
  /** The community's present picture. */
  avatarFileId?: string;
  /**
   * Shown at the name's field only; the other fields have no place for an error.
   */
  nameError?: string;
  /** Writes how much of a text's room is used. */
  countRoom?: (length: number, most: number) => string;
  /** What else the page asks, and its button. */
  children?: ReactNode;
};

/** What a community is, for a new one and for one that is changed. */
export function CommunityFields(props: Props) {
  const { form, change, isSent, avatarFileId, nameError, children } = props;
  // Without a writer of its own a page gets the plain form: a length of 12 with room for 100 reads
  // "12/100".
  const countRoom = props.countRoom ?? ((length, most) => `${length}/${most}`);
  const styles = useStyles();
  const { lower } = useTerms();
  const { name, description, categoryId, categoryName, privacy, cover } = form;
  // With "handled", a tap on a button counts at once while the keyboard is up, instead of only
  // putting the keyboard away. The category's id and name are changed in a single call, so the
  // form doesn't hold the name of one beside the id of another.
  return (
    <KeyboardScroll
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[styles.page, isSent && styles.sent]}
    >
      <CoverField cover={cover} avatarFileId={avatarFileId} onPick={(picked) => change({ cover: picked })} />
      <View style={styles.form}>
        <View>
          <FieldLabel title="Community name" isRequired count={countRoom(name.length, LONGEST_NAME)} />
          <TextField
            value={name}
            onChangeText={(text) => change({ name: text })}
            placeholder={`Name your ${lower.community}`}
            maxLength={LONGEST_NAME}
            error={nameError}
          />
        </View>
        <View>
          <FieldLabel title="About" count={countRoom(description.length, LONGEST_DESCRIPTION)} />
          <TextField
            multiline
            value={description}
            onChangeText={(text) => change({ description: text })}
            placeholder="Enter description"
            maxLength={LONGEST_DESCRIPTION}
          />
        </View>
        <View>
          <FieldLabel title="Category" isRequired />
          <CategoryField
            categoryId={categoryId}
            categoryName={categoryName}
            onChange={(chosen, chosenName) => change({ categoryId: chosen, categoryName: chosenName })}
          />
        </View>
        <PrivacyField privacy={privacy} onChange={(chosen) => change({ privacy: chosen })} />
        {children}
      </View>
    </KeyboardScroll>
  );
}

/**
 * `sent` lies on the container of the whole content, so it fades and shuts off touches for the
 * children too, the page's button among them.
 */
const useStyles = themed(() => ({
  page: { width: '100%', maxWidth: 720, alignSelf: 'center', paddingBottom: 40 },
  sent: { opacity: 0.6, pointerEvents: 'none' },
  form: { gap: 24, padding: 16, paddingTop: 24 },
}));
