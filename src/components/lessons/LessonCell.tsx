/*
 * Shows one lesson of a collection with its title, length, download button and, where it applies,
 * a tick and a progress bar. The tick comes from the profile's list of finished lessons and the
 * bar from the stored playback state, so a finished lesson that is being heard again can show
 * both. Pressing the card or its title plays the lesson; the button beside them only deals with
 * the download.
 */
import { use } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { CardTitle } from '@/components/CardTitle';
import { CheckCircleIcon } from '@/components/icons';
import { PressCard } from '@/components/PressCard';
import { ProgressBar } from '@/components/ProgressBar';
import { ProfileContext } from '@/contexts/ProfileContext';
import { getFinishedThresholdBasedOnDuration, getPercentageFromProgress } from '@/playback/rules';
import { useOnboardingCheckList } from '@/playback/useOnboardingCheckList';
import { usePlayerNavigation } from '@/playback/usePlayerNavigation';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';
import { parseTimeFromNumber } from '@/utils/dateFormat';
import { LessonButton } from './LessonButton';

type Props = {
  lesson: Lesson;
  collection: ContentGroup;
  /**
   * Not called by the cell itself. It travels through the download button into the params of
   * `DownloadedItemDrawer`.
   */
  onLessonDelete?: (lessonId: string) => void;
  /** The member came from the checklist of first steps: a play ticks its expert video. */
  fromOnboardingChecklist?: boolean;
};

/** How far the member got, in percent; nothing for a lesson that is as good as unheard or as good as finished. */
function progressOf(state?: { progress: number; totalLength: number }) {
  if (!state) return undefined;
  const percent = getPercentageFromProgress(state.progress, state.totalLength);
  // The threshold is a share of the lesson, in percent, counted back from its end, and it depends
  // on the length. If it were 5, a lesson at 94 percent would show its bar and one at 95 percent
  // would not.
  const isFinished = percent >= 100 - getFinishedThresholdBasedOnDuration(state.totalLength);
  return percent > 0 && !isFinished ? percent : undefined;
}

/** One lesson of a collection's list. */
export function LessonCell({ lesson, collection, onLessonDelete, fromOnboardingChecklist }: Props) {
  const { currentProfile, playbackStates } = use(ProfileContext);
  const { initializePlayer } = usePlayerNavigation();
  const { updateChecklistItem } = useOnboardingCheckList();
  const isFinished = !!currentProfile?.finishedLessons?.includes(lesson.id);
  // A lesson that was never played has no entry, which gives `undefined` and so no bar.
  const progress = progressOf(playbackStates[lesson.id]);

  // Shared by the card and the title, so both open the player with the same context and the same
  // effect on the checklist.
  async function play() {
    const hasOpened = await initializePlayer(lesson, 'collection_details', collection);
    // Waits for the player's answer: a play that did not open must not tick the item. The update
    // itself isn't awaited, as nothing here depends on its result.
    if (hasOpened && fromOnboardingChecklist) void updateChecklistItem('expertVideoViewed');
  }

  return (
    <PressCard onPress={() => void play()} style={styles.cell}>
      <View style={styles.row}>
        <View style={styles.texts}>
          <View style={styles.titleLine}>
            {isFinished && (
              <View accessible role="img" aria-label="Finished" style={styles.check}>
                <CheckCircleIcon />
              </View>
            )}
            <View style={styles.title}>
              <CardTitle title={lesson.title} onPress={() => void play()} lines={3} />
            </View>
          </View>
          <Text style={styles.length}>{parseTimeFromNumber(lesson.totalLength)}</Text>
        </View>
        <LessonButton lesson={lesson} group={collection} onLessonDelete={onLessonDelete} showDownloadButton />
      </View>
      {progress !== undefined && (
        <View style={styles.progress}>
          <ProgressBar progress={progress} color={COLORS.golds.dark} />
        </View>
      )}
    </PressCard>
  );
}

const styles = StyleSheet.create({
  cell: { paddingVertical: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  texts: { flex: 1, gap: 4 },
  titleLine: { flexDirection: 'row', gap: 4 },
  check: { marginTop: 4 },
  title: { flexShrink: 1 },
  length: { ...font.small, color: COLORS.white },
  progress: { marginTop: 12, marginBottom: 8 },
});
