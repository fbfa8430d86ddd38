/*
 * Shows one downloaded lesson in a sheet that slides up from the bottom, with its place in the
 * collection, its length and its size on the device. The lesson and the callbacks arrive as route
 * params; sizes and deletion come from the downloads context. Both actions end by closing the
 * sheet, but playing closes it at once and deleting only after the files are gone.
 */
import { use, useEffect, useEffectEvent } from 'react';
import { Animated, StyleSheet, Text } from 'react-native';
import { useCardAnimation } from '@react-navigation/stack';

import { formatBytes } from '@/api/signedUrls';
import { SmallModalWrapper } from '@/components/SmallModalWrapper';
import { DownloadContentContext } from '@/contexts/DownloadContentContext';
import { BalancedText } from '@/device/text/BalancedText';
import type { RootScreenProps } from '@/navigation/routes';
import { usePlayerNavigation } from '@/playback/usePlayerNavigation';
import { COLORS } from '@/theme/colors';
import { PlayIcon } from '@/theme/icons/LineIcons';
import { TrashIcon } from '@/theme/icons/ProfileIcons';
import { CHIN_HEIGHT, RADIUS } from '@/theme/layout';
import { font } from '@/theme/text';
import { parseTimeFromNumber } from '@/utils/dateFormat';
import { DownloadAction } from './DownloadAction';
import { useDeletion } from './useDeletion';

/** One downloaded lesson: to play, or to delete. */
export default function DownloadedItemDrawer({ navigation, route }: RootScreenProps<'DownloadedItemDrawer'>) {
  const { contentGroup, lesson, context, onPlayerDismiss, onLessonDelete } = route.params;
  const { fetchFileSizes, getFileSizeForId, deleteLesson } = use(DownloadContentContext);
  const { initializePlayer } = usePlayerNavigation();
  const runDeletion = useDeletion();
  const { current } = useCardAnimation();

  // An effect event reads the current `lesson` without making it a dependency, so the size is
  // asked for on mount and not again on later renders. A video is measured by its video stream,
  // any other media type by its audio stream.
  const readSize = useEffectEvent(() => {
    const { id, mediaType, audioStreamPath, videoStreamPath } = lesson;
    void fetchFileSizes([mediaType === 'video' ? { id, videoStreamPath } : { id, audioStreamPath }]);
  });
  useEffect(() => readSize(), []);

  // The sheet is popped first, so that it is no longer on top of the stack when the player is
  // started. `onPlayerDismiss` is handed on, since this screen will be gone by the time the player
  // closes.
  function play() {
    navigation.pop();
    void initializePlayer(lesson, context ?? 'DownloadedItemDrawer', contentGroup, onPlayerDismiss);
  }

  async function remove() {
    // `runDeletion` has already told the player how it went. On false the sheet stays open, so the
    // deletion can be tried again, and `onLessonDelete` is not called for a lesson that is still
    // there.
    if (!(await runDeletion(() => deleteLesson(contentGroup.id, lesson.id)))) return;
    onLessonDelete?.(lesson.id);
    navigation.pop();
  }

  // `indexOf` gives -1 for a lesson that is not in the collection, which becomes 0 here and shows
  // as plain "Lesson". The first one, at index 0, becomes "Lesson 1".
  const place = contentGroup.itemIds.indexOf(lesson.id) + 1;
  const size = getFileSizeForId(lesson.id);
  // Until a size is known it is falsy and filtered out below, so the line starts as the length
  // alone and gains the size later.
  const details = [parseTimeFromNumber(lesson.totalLength), size && formatBytes(size)];
  // Follows the progress of the screen's transition: at 0 the sheet sits 400 lower, halfway 200,
  // at 1 in its place. Closing runs the same way back.
  const translateY = current.progress.interpolate({ inputRange: [0, 1], outputRange: [400, 0] });
  return (
    <SmallModalWrapper navigation={navigation}>
      <Animated.View style={[styles.sheet, { transform: [{ translateY }] }]}>
        <BalancedText role="heading" aria-level={2} numberOfLines={2} style={styles.group}>
          {contentGroup.subType === 'dailyKelo' ? 'Daily Kelo' : contentGroup.title}
        </BalancedText>
        <Text style={styles.place}>{place ? `Lesson ${place}` : 'Lesson'}</Text>
        <BalancedText numberOfLines={2} style={styles.title}>
          {lesson.title}
        </BalancedText>
        <Text style={styles.details}>{details.filter(Boolean).join(' · ')}</Text>
        <DownloadAction icon={<PlayIcon size={24} />} label="Play" onPress={play} />
        <DownloadAction
          icon={<TrashIcon size={24} color={COLORS.white} />}
          label="Delete Download"
          onPress={() => void remove()}
        />
        <Text style={styles.note}>
          We recommend deleting finished lessons, you can always download them again.
        </Text>
      </Animated.View>
    </SmallModalWrapper>
  );
}

/**
 * `CHIN_HEIGHT` may be missing, and then counts as 0, which leaves a bottom padding of 20.
 */
const styles = StyleSheet.create({
  sheet: {
    gap: 4,
    paddingTop: 24,
    paddingHorizontal: 16,
    paddingBottom: (CHIN_HEIGHT ?? 0) + 20,
    borderTopLeftRadius: RADIUS.big,
    borderTopRightRadius: RADIUS.big,
    borderTopWidth: 1,
    borderTopColor: COLORS.greys.darkerTransparent,
    backgroundColor: COLORS.blues.veryDark,
  },
  group: { ...font.h3, color: COLORS.white },
  place: { ...font.small, textTransform: 'uppercase', color: COLORS.golds.dark },
  title: { ...font.paragraphMedium, marginTop: 8, color: COLORS.white },
  details: { ...font.small, marginBottom: 12, letterSpacing: 0.2, color: COLORS.white },
  note: { ...font.small, marginTop: 8, letterSpacing: 0.2, color: COLORS.greys.medium },
});
