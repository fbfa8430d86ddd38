import { StyleSheet, View } from 'react-native';

import type { ContentGroup } from '@/api/contentGroup/types';
import { LessonButton } from '@/components/lessons/LessonButton';

/** In the middle of a card's picture: plays the first lesson that the group carries. */
export const PicturePlayButton = ({ group }: { group: ContentGroup }) =>
  group.data.length > 0 && (
    <View style={styles.middle}>
      <View style={styles.plate}>
        <LessonButton lesson={group.data[0]} group={group} />
      </View>
    </View>
  );

const styles = StyleSheet.create({
  middle: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  // A light picture would swallow the white triangle.
  plate: { borderRadius: 22, padding: 6, backgroundColor: 'rgba(1, 14, 22, 0.45)' },
});
