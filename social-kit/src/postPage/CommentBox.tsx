/*
 * Draws the writing row with avatar, input and "Post", and above it a bar naming the person being
 * replied to. It keeps no text of its own: the draft comes from `useCommentBox` through the page,
 * typing goes back through `change`, and the bar's cross calls `leaveReply`. The page supplies its
 * own `send`, which also scrolls the list.
 */
import { Keyboard, Pressable, Text, View } from 'react-native';

import { useNameOf } from '../configuration/terms';
import { useUser } from '../data/users';
import { useFoot } from '../elements/foot';
import { CloseIcon } from '../elements/icons';
import { UserAvatar } from '../elements/UserAvatar';
import { useAuth } from '../session/AuthContextProvider';
import { RozadMentionInput } from '../text/RozadMentionInput';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { useKitTheme } from '../theme/ThemeProvider';
import type { useCommentBox } from './useCommentBox';

/**
 * Tied to what the hook returns, because the page spreads that result into this component. A field
 * added to the hook becomes a prop here.
 */
type Props = ReturnType<typeof useCommentBox> & {
  /** The post's community, when it is private. */
  privateCommunityId?: string;
};

/** Where comments and replies are written, at the foot of the page. */
export function CommentBox({ privateCommunityId, draft, change, leaveReply, send }: Props) {
  const styles = useStyles();
  const { baseShade2 } = useKitTheme();
  const { userId } = useAuth().client;
  const me = useUser(userId);
  const nameOf = useNameOf();
  // `text` just tells whether there is something to post, and `replyTo` whether the bar is shown.
  // The input gets the whole draft as its value.
  const { text, replyTo } = draft;

  // The keyboard goes away first, then the comment is sent. With no text the button is disabled,
  // so this does not run for an empty draft.
  function press() {
    Keyboard.dismiss();
    send();
  }

  // `useFoot()` is a hook although it stands in the markup, so no early return may be put before
  // this line.
  return (
    <View onLayout={useFoot()} style={styles.box}>
      {replyTo && (
        <View style={styles.reply}>
          <Text numberOfLines={1} style={styles.replyText}>
            {'Replying to '}
            <Text style={styles.replyName}>{nameOf(replyTo)}</Text>
          </Text>
          <Pressable role="button" aria-label="Stop replying" hitSlop={14} onPress={leaveReply}>
            <CloseIcon color={baseShade2} width={12} height={12} />
          </Pressable>
        </View>
      )}
      <View style={styles.row}>
        <UserAvatar user={me} style={styles.avatar} />
        <View style={styles.input}>
          <RozadMentionInput
            multiline
            maxHeight={144}
            privateCommunityId={privateCommunityId}
            value={draft}
            onChange={change}
            placeholder="Say something valuable..."
            containerStyle={styles.frame}
          />
        </View>
        <Pressable role="button" disabled={!text} hitSlop={8} onPress={press} style={styles.post}>
          <Text style={[styles.postText, !text && styles.disabled]}>Post</Text>
        </Pressable>
      </View>
    </View>
  );
}

/**
 * `flex-end` in `row` keeps the avatar and "Post" at the bottom while the input grows, up to its
 * 144. `flexShrink` on `replyText` has a long name cut short instead of pushing the cross out of
 * the bar.
 */
const useStyles = themed((colors) => ({
  box: { borderTopWidth: 1, borderTopColor: colors.line, backgroundColor: colors.background },
  reply: {
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 16,
    backgroundColor: colors.baseShade4,
  },
  replyText: { flexShrink: 1, fontFamily: FONTS.regular, fontSize: 14, color: colors.baseShade1 },
  replyName: { fontFamily: FONTS.semibold },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 10, paddingVertical: 8, paddingHorizontal: 16 },
  avatar: { width: 36, marginBottom: 4 },
  input: { flex: 1 },
  frame: { borderRadius: 22, backgroundColor: colors.baseShade4 },
  post: { minHeight: 44, justifyContent: 'center' },
  postText: { fontFamily: FONTS.bold, fontSize: 16, color: colors.primary },
  disabled: { color: colors.baseShade3 },
}));
