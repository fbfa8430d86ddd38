import { useState, type ReactNode } from 'react';
import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useSystemBack } from '@/device/back';
import { KeyboardRoom } from '@/device/scrolling/KeyboardRoom';
import { KeyboardScroll } from '@/device/scrolling/KeyboardScroll';
import { PageID } from '../configuration/ids';
import { useRozadPage } from '../configuration/useRozadElement';
import { askToDiscard, askToDiscardChanges } from '../elements/askToDiscard';
import { FormHeader } from '../elements/FormHeader';
import { useKitNavigation } from '../navigation/routes';
import { RozadMentionInput } from '../text/RozadMentionInput';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { MediaTiles } from './MediaTiles';
import { LONGEST_TITLE, type PostForm } from './usePostForm';

/** Between the line that is written and what lies below it. */
const GAP = 16;

const ofNewPost = {
  title: 'Discard this post',
  text: 'The post will be permanently deleted. It cannot be undone',
};

type Props = {
  form: PostForm;
  heading: string;
  action: { label: string; onPress: () => void; disabled?: boolean };
  /** An existing post is changed, so leaving the page loses only the changes. */
  isEdited?: boolean;
  privateCommunityId?: string;
  /** Stands at the foot of the page. */
  children?: ReactNode;
};

/** Where a post is written, and where it is changed. */
export function RozadPostComposerPage(props: Props) {
  const { form, heading, action, isEdited, privateCommunityId, children } = props;
  const { isExcluded, accessibilityId, themeStyles } = useRozadPage({ pageId: PageID.post_composer_page });
  const styles = useStyles(themeStyles.colors);
  const { top } = useSafeAreaInsets();
  const navigation = useKitNavigation();
  const [footHeight, setFootHeight] = useState(0);
  const { title, body, media, isSending } = form;

  function leave() {
    form.discard();
    navigation.goBack();
  }
  const askToLeave = () => (isEdited ? askToDiscardChanges('post', leave) : askToDiscard(ofNewPost, leave));
  // A new post is kept as a draft, so the member may leave at once. Unsaved changes to an old one would turn up
  // unnoticed at its next edit, so the member is asked.
  useSystemBack(askToLeave, !!isEdited && form.isChanged && !isSending);

  if (isExcluded) return null;
  const input = { privateCommunityId, editable: !isSending, containerStyle: styles.field };
  return (
    <KeyboardRoom testID={accessibilityId} style={[styles.page, { paddingTop: top }]}>
      <FormHeader
        title={heading}
        // What is being sent can't be discarded any more.
        onClose={isSending ? () => navigation.goBack() : askToLeave}
        action={{ ...action, isBusy: isSending }}
      />
      <KeyboardScroll
        // When the keyboard opens, the foot of the page lies on top of it, and the field has to stay above both.
        bottomOffset={footHeight + GAP}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.form}
      >
        <Text style={styles.label}>Post Title</Text>
        <RozadMentionInput
          {...input}
          value={{ text: title, mentions: [] }}
          onChange={form.setTitle}
          placeholder="Add a title..."
          maxLength={LONGEST_TITLE}
        />
        <View style={styles.divider} />
        <Text style={styles.label}>Post Content</Text>
        <RozadMentionInput
          {...input}
          multiline
          minHeight={120}
          isBottomMentionSuggestionsRender
          value={body}
          onChange={form.setBody}
          placeholder="What's going on..."
        />
        <MediaTiles items={media} canRemove={!isSending} onRemove={form.remove} />
      </KeyboardScroll>
      <View onLayout={({ nativeEvent }) => setFootHeight(nativeEvent.layout.height)}>{children}</View>
    </KeyboardRoom>
  );
}

const useStyles = themed((colors) => ({
  page: { flex: 1, backgroundColor: colors.background },
  form: { width: '100%', maxWidth: 720, alignSelf: 'center', padding: 16, paddingBottom: 32 },
  label: { marginBottom: 2, fontFamily: FONTS.semibold, fontSize: 15, color: colors.base, opacity: 0.7 },
  field: { marginHorizontal: -14, borderWidth: 0 },
  divider: { height: 1, marginTop: 6, marginBottom: 16, backgroundColor: colors.line },
}));
