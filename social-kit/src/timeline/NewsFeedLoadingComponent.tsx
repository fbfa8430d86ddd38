/*
 * Draws six grey posts in place of a feed that is still loading, each with an avatar, two short
 * lines for name and time, and two lines of text. The same `PostGap` as in the real feed follows
 * each of them. The number is fixed and nothing is reordered, so the index will do as key.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import { Shimmer } from '@/device/shimmer/Shimmer';
import { asLoading } from '@/utils/asLoading';
import { PostGap } from './PostGap';

export function NewsFeedLoadingComponent() {
  return (
    <View {...asLoading('Loading posts')}>
      {Array.from({ length: 6 }, (_, index) => (
        <Fragment key={index}>
          <View style={styles.post}>
            <View style={styles.head}>
              <Shimmer style={styles.avatar} />
              <View style={styles.names}>
                <Shimmer style={styles.name} />
                <Shimmer style={styles.time} />
              </View>
            </View>
            <Shimmer style={styles.line} />
            <Shimmer style={styles.lastLine} />
          </View>
          <PostGap />
        </Fragment>
      ))}
    </View>
  );
}

/**
 * `line` has no width and stretches across the post, while `lastLine` stops at 70%, as the end of
 * a paragraph does.
 */
const styles = StyleSheet.create({
  post: { gap: 12, padding: 16 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  avatar: { width: 46, height: 46, borderRadius: 23 },
  names: { gap: 8 },
  name: { width: 140, height: 10 },
  time: { width: 80, height: 8 },
  line: { height: 10 },
  lastLine: { width: '70%', height: 10 },
});
