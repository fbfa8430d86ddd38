/*
 * Draws a comment that is still being sent as a faded copy of the usual row, with "Sending…" in
 * place of the actions. It needs only the text, as the author is the signed-in member.
 */
import { Text, View } from 'react-native';

import { useNameOf } from '../configuration/terms';
import { useUser } from '../data/users';
import { UserAvatar } from '../elements/UserAvatar';
import { useAuth } from '../session/AuthContextProvider';
import { RenderTextWithMention } from '../text/RenderTextWithMention';
import { useCommentStyles } from './commentStyles';

type Props = { text: string; isReply?: boolean };

/** The member's own words, before the cloud has them. */
export function OutgoingComment({ text, isReply }: Props) {
  const styles = useCommentStyles();
  const { userId } = useAuth().client;
  // May be unset at first; the name then stays empty and the words are shown all the same.
  const me = useUser(userId);
  const nameOf = useNameOf();
  return (
    <View
      accessible={false}
      role="status"
      aria-label="Sending"
      style={[styles.row, isReply && styles.reply, styles.outgoing]}
    >
      <UserAvatar user={me} style={styles.avatar} />
      <View style={styles.column}>
        <View style={styles.bubble}>
          <Text style={styles.name}>{me && nameOf(me)}</Text>
          <RenderTextWithMention textPost={text} />
        </View>
        <Text style={[styles.time, styles.sending]}>Sending…</Text>
      </View>
    </View>
  );
}
