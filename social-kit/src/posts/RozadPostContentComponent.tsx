/*
 * Draws a post as a card: header, title and text, media, and the foot with its actions. The listed
 * post first goes through useEdited, which watches the stored record, swaps in a newer version
 * after an edit and reports when the post is gone. That result feeds the header, the body and the
 * menu, while the foot also gets the listed post for its first counts. The feed style limits the
 * text and offers the menu button; the detail style does neither.
 */
import { memo, useEffect, useState } from 'react';
import { Pressable, View } from 'react-native';
import { PostRepository } from 'social-client/PostRepository';

import { BalancedText } from '@/device/text/BalancedText';
import { ComponentID } from '../configuration/ids';
import { useNameOf } from '../configuration/terms';
import { useRozadComponent } from '../configuration/useRozadElement';
import { useCommunity } from '../data/communities';
import { formatPost } from '../data/formatPost';
import { useOne } from '../data/useOne';
import { ThreeDotsIcon } from '../elements/icons';
import { useKitNavigation } from '../navigation/routes';
import type { FormattedPost } from '../store/formattedPost';
import { store } from '../store/store';
import { LinkPreview } from '../text/LinkPreview';
import { RenderTextWithMention } from '../text/RenderTextWithMention';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { MediaSection } from './MediaSection';
import { PostHeader } from './PostHeader';
import { PostMenu } from './PostMenu';
import type { PostStyle } from './RozadPostContentComponentStyleEnum';
import { RozadPostEngagementActionsComponent } from './RozadPostEngagementActionsComponent';
import { usePostSteps } from './usePostSteps';

/**
 * Limits the text in the feed style. The title isn't limited by it.
 */
const FEED_LINES = 3;

type Props = {
  /**
   * The list's own snapshot. Its postId decides which record is watched, and its editedAt is what
   * that record is compared with.
   */
  post: FormattedPost;
  /**
   * Falls back to 'detail', so a list has to pass 'feed' to get the menu button and the short
   * text.
   */
  RozadPostContentComponentStyle?: PostStyle;
  pageId?: string;
  /** It stands in a community's or a person's timeline, where its place needs no mention. */
  isFromCommunityFeed?: boolean;
};

/** The post as it was listed, unless it was edited since. */
function useEdited(listed: FormattedPost) {
  const { state, data } = useOne(PostRepository.getPost, listed.postId);
  // Only the edit time is compared. An update that leaves editedAt as it was returns the listed
  // object itself, so the card goes on with the same post.
  const isEdited = data && data.editedAt !== listed.editedAt;
  const isGone = state === 'notFound';
  // The newsfeed isn't live, so a deleted post is taken out of it here.
  useEffect(() => {
    // This changes a store that other components share, so it belongs in an effect and not in the
    // render.
    if (isGone) store.globalFeed.deleteByPostId({ postId: listed.postId });
  }, [isGone, listed.postId]);
  return { post: isEdited ? formatPost(data) : listed, isGone };
}

/**
 * memo skips a render while the props are the same, so the parent should pass the same post object
 * for an unchanged post. Changes to the stored record still arrive through the hooks inside.
 */
export const RozadPostContentComponent = memo(function RozadPostContentComponent({
  post: listed,
  RozadPostContentComponentStyle: style = 'detail',
  pageId,
  isFromCommunityFeed = false,
}: Props) {
  const { post, isGone } = useEdited(listed);
  const { postId, data, mentionPosition, targetType, targetId, childrenPosts } = post;
  const componentId = ComponentID.post_content;
  const { accessibilityId, themeStyles } = useRozadComponent({ pageId, componentId });
  const styles = useStyles(themeStyles.colors);
  const navigation = useKitNavigation();
  const nameOf = useNameOf();
  const isNamed = targetType === 'community' && !isFromCommunityFeed;
  // The hook has to run on every render, so a post that needs no mention of its community passes
  // undefined instead of skipping the call. Without a community, steps.openCommunity does nothing.
  const { community } = useCommunity(isNamed ? targetId : undefined);
  const steps = usePostSteps(post, community);
  // The menu is drawn only once the member has asked for it.
  const [menu, setMenu] = useState<'open' | 'closed'>();

  // This stands below all the hooks, because React needs the same hooks in the same order on every
  // render, also on the one where the post disappears.
  if (isGone) return null;
  const isFeed = style === 'feed';
  const numberOfLines = isFeed ? FEED_LINES : undefined;
  return (
    <View
      role="article"
      aria-label={`Post by ${nameOf(post.user)}`}
      testID={accessibilityId}
      style={styles.card}
    >
      <PostHeader
        post={post}
        community={community}
        pageId={pageId}
        onPress={steps.openPost}
        onPressAuthor={steps.openAuthor}
        onPressCommunity={steps.openCommunity}
        action={
          isFeed && (
            <Pressable
              role="button"
              aria-label="Post menu"
              hitSlop={10}
              onPress={() => setMenu('open')}
              style={styles.dots}
            >
              <ThreeDotsIcon color={themeStyles.colors.baseShade2} />
            </Pressable>
          )
        }
      />
      {!!(data.title || data.text) && (
        <Pressable accessible={false} tabIndex={-1} onPress={steps.openPost} style={styles.body}>
          {!!data.title && <BalancedText style={styles.title}>{data.title}</BalancedText>}
          {!!data.text &&
            (childrenPosts.length ? (
              <RenderTextWithMention
                textPost={data.text}
                mentionPositionArr={mentionPosition}
                numberOfLines={numberOfLines}
              />
            ) : (
              <LinkPreview
                text={data.text}
                mentionPositionArr={mentionPosition}
                numberOfLines={numberOfLines}
              />
            ))}
        </Pressable>
      )}
      {childrenPosts.length > 0 && <MediaSection childrenPosts={childrenPosts} />}
      <RozadPostEngagementActionsComponent
        RozadPostContentComponentStyle={style}
        targetType={targetType}
        targetId={targetId}
        postId={postId}
        listed={listed}
        pageId={pageId}
        componentId={componentId}
      />
      {menu && (
        <PostMenu
          post={post}
          isOpen={menu === 'open'}
          onClose={() => setMenu('closed')}
          onEdit={() => navigation.navigate('EditPost', { post, community })}
        />
      )}
    </View>
  );
});

/**
 * The dots are 28 wide and 44 high; the hitSlop of 10 on each side extends the touch area to as
 * much as 48 by 64.
 */
const useStyles = themed((colors) => ({
  card: { padding: 16, backgroundColor: colors.background },
  dots: { width: 28, height: 44, alignItems: 'flex-end', justifyContent: 'center' },
  body: { gap: 8, marginTop: 12 },
  title: { fontFamily: FONTS.bold, fontSize: 18, lineHeight: 24, color: colors.base },
}));
