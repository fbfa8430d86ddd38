/*
 * Shows a community's or person's media as a grid of two columns, with a viewer for the one that
 * was tapped. The chosen tab decides which posts are asked for, and with them the icon, the words
 * and whether the viewer gets video data. Grid and viewer are fed from the same loaded posts, so a
 * tapped post's place in the grid is also its place in the viewer.
 */
import { useState, type ReactElement } from 'react';
import { Text, View } from 'react-native';
import { PostRepository } from 'social-client/PostRepository';
import type { Post } from 'social-client/types';

import { TabName } from '../configuration/names';
import { useMany } from '../data/useMany';
import { PhotoIcon, VideoIcon } from '../elements/icons';
import { LiveList } from '../elements/LiveList';
import { EnhancedImageViewing } from '../elements/MediaViewer';
import { FONTS } from '../theme/fonts';
import { themed } from '../theme/themed';
import { galleryFile } from './galleryFile';
import { GalleryTab } from './GalleryTab';
import { GalleryTile } from './GalleryTile';
import type { TimelineList } from './types';

const tabs = [TabName.Photos, TabName.Videos];

type Props = TimelineList & {
  targetType: 'community' | 'user';
  targetId: string;
  /** The top of the page, which scrolls with the pictures. */
  head?: ReactElement;
};

/** The photos, or the videos, of a community or of a person's timeline. It is the page's list. */
export function GalleryComponent({ targetType, targetId, head, ...list }: Props) {
  const styles = useStyles();
  const [tab, setTab] = useState<string>(TabName.Photos);
  // The place of the opened post, undefined while the viewer is closed. The first post has place
  // 0, so test against undefined and not for truth.
  const [openAt, setOpenAt] = useState<number>();
  const isVideo = tab === TabName.Videos;
  // The tab is part of the query, so changing it asks for other posts instead of filtering those
  // already loaded.
  const live = useMany(PostRepository.getPosts, {
    targetType,
    targetId,
    dataTypes: [isVideo ? 'video' : 'image'],
    limit: 21,
  });
  const media = live.data ?? [];
  // `indexOf` compares objects, not ids: a tile has to hand back the very post it was given, since
  // a copy would give -1.
  const open = (post: Post) => setOpenAt(media.indexOf(post));
  const Icon = isVideo ? VideoIcon : PhotoIcon;

  return (
    <>
      <LiveList
        {...list}
        live={live}
        keyOf={({ postId }) => postId}
        numColumns={2}
        row={(post) => <GalleryTile post={post} onPress={open} />}
        what={tab.toLowerCase()}
        head={
          <>
            {head}
            <GalleryTab tabName={tabs} current={tab} onTabChange={setTab} />
          </>
        }
        empty={
          <View style={styles.empty}>
            <Icon />
            <Text style={styles.text}>{`No ${tab} yet`}</Text>
          </View>
        }
        columnWrapperStyle={styles.row}
      />
      <EnhancedImageViewing
        images={media.map((post) => ({ uri: galleryFile(post, 'large') }))}
        imageIndex={openAt ?? 0}
        visible={openAt !== undefined}
        onRequestClose={() => setOpenAt(undefined)}
        isVideoButton={isVideo}
        videoPosts={isVideo ? media.map(({ data }) => data) : undefined}
      />
    </>
  );
}

/**
 * These 11 and the 5 around each tile put the pictures 16 from the edge, in line with the tabs
 * above.
 */
const useStyles = themed((colors) => ({
  row: { paddingHorizontal: 11 },
  empty: { alignItems: 'center', gap: 12, paddingTop: 8 },
  text: { fontFamily: FONTS.medium, fontSize: 15, color: colors.quiet },
}));
