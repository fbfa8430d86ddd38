/*
 * Draws one comment or reply: the avatar, a bubble with name, badges and text, the actions, and
 * then the children it was given. It also owns the way to changing or deleting: the actions open
 * the menu, and the menu opens an editor or calls `remove`. Menu and editor are mounted on first
 * use and afterwards only switched between open and closed.
 */
import { useState, type PropsWithChildren } from 'react';
import { Text, View } from 'react-native';
import type { Comment } from 'social-client/types';

import { newId } from '@/utils/newId';
import { useNameOf } from '../configuration/terms';
import { deleteCommentById } from '../data/comments';
import { BrandBadgeElement } from '../elements/badges/BrandBadgeElement';
import { RoleBadge } from '../elements/badges/RoleBadge';
import { ReportDeleteMenu } from '../elements/ReportDeleteMenu';
import { UserAvatar } from '../elements/UserAvatar';
import { useKitNavigation } from '../navigation/routes';
import { useAuth } from '../session/AuthContextProvider';
import { store } from '../store/store';
import { LinkPreview } from '../text/LinkPreview';
import { RenderTextWithMention } from '../text/RenderTextWithMention';
import { CommentActions } from './CommentActions';
import { useCommentStyles } from './commentStyles';
import { EditCommentModal } from './EditCommentModal';

type Props = PropsWithChildren<{
  comment: Comment;
  /** Stands under the comment that it answers. */
  isReply?: boolean;
  /** Only to be read. */
  disabledInteraction?: boolean;
  /**
   * Reaches only the row of actions, so it isn't called while `disabledInteraction` is set.
   */
  onReply: () => void;
}>;

/**
 * Turns a failed deletion into a message instead of a rejection, which is why the menu can start
 * it without waiting for it. Success changes nothing here.
 */
async function remove(commentId: string) {
  try {
    await deleteCommentById(commentId);
  } catch {
    store.ui.showToastMessage({ toastMessage: "The comment wasn't deleted. Please try again." });
  }
}

/** A comment or a reply, with whatever belongs below it. */
export function CommentBody({ comment, isReply, disabledInteraction, onReply, children }: Props) {
  const styles = useCommentStyles();
  const navigation = useKitNavigation();
  const name = useNameOf()(comment.creator);
  // Compared with the creator's id further down, this decides whether the menu treats the comment
  // as the member's own.
  const { userId: memberId } = useAuth().client;
  const { commentId, creator, data, metadata, targetType, targetId } = comment;
  const { userId, displayName, roles: userRoles } = creator;
  // Spread into both badges, which take the roles under the name `userRoles`.
  const author = { userId, displayName, userRoles };
  // Menu and editor are drawn only once the member has asked for them.
  const [menu, setMenu] = useState<'open' | 'closed'>();
  // Each opening makes a new `id`, used as the key, so React mounts a fresh editor instead of
  // handing on the state of the one before. `comment` is held as it was at that moment, so an
  // update arriving meanwhile doesn't change what the editor compares with. Closing only sets
  // `isOpen` to false and leaves the editor mounted.
  const [editor, setEditor] = useState<{ id: string; comment: Comment; isOpen: boolean }>();

  // Without the actions nothing can set the menu to 'open', so `disabledInteraction` keeps the
  // editor away as well, while the children are still drawn. Only a comment in a community passes
  // a `communityId` to the role badge. Text goes through `LinkPreview` for a comment, but through
  // `RenderTextWithMention` for a reply, and an empty text draws neither.
  return (
    <View
      role="article"
      aria-label={`${isReply ? 'Reply' : 'Comment'} by ${name}`}
      style={[styles.row, isReply && styles.reply]}
    >
      <UserAvatar user={creator} style={styles.avatar} />
      <View style={styles.column}>
        <View style={styles.bubble}>
          <View style={styles.line}>
            <Text
              role="link"
              onPress={() => navigation.navigate('UserProfile', { userId })}
              style={styles.name}
            >
              {name}
            </Text>
            <BrandBadgeElement {...author} size={14} />
          </View>
          <RoleBadge {...author} communityId={targetType === 'community' ? targetId : undefined} />
          {!!data.text &&
            (isReply ? (
              <RenderTextWithMention textPost={data.text} mentionPositionArr={metadata.mentioned} />
            ) : (
              <LinkPreview text={data.text} mentionPositionArr={metadata.mentioned} />
            ))}
        </View>
        {!disabledInteraction && (
          <CommentActions comment={comment} onReply={onReply} onOpenMenu={() => setMenu('open')} />
        )}
        {children}
      </View>
      {menu && (
        <ReportDeleteMenu
          isOpen={menu === 'open'}
          onClose={() => setMenu('closed')}
          type="comment"
          id={commentId}
          isOwn={userId === memberId}
          onEdit={() => setEditor({ id: newId(), comment, isOpen: true })}
          onDelete={() => void remove(commentId)}
        />
      )}
      {editor && (
        <EditCommentModal
          key={editor.id}
          visible={editor.isOpen}
          // A slow save closes its editor when it is through. By then the member may have opened another one, which
          // stays.
          onClose={() => setEditor((held) => (held === editor ? { ...editor, isOpen: false } : held))}
          commentDetail={editor.comment}
        />
      )}
    </View>
  );
}
