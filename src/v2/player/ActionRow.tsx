import { StyleSheet, Text, View } from 'react-native';

import type { Lesson } from '@/api/lessons/types';
import { CONTENT_SHARE_MESSAGE } from '@/defines';
import { useStore } from '@/utils/createStore';
import { shareAction } from '@/v2/lib/shareAction';
import { useChromeLook } from './chromeLook';
import { LessonDownload } from './LessonDownload';
import { DemoReactions, LessonReactions } from './LessonReactions';
import type { Playback } from './playback';
import { LiveShareIcon } from './playerIcons';
import { RoundButton } from './RoundButton';
import { formatRate } from './seeking';
import type { OnToast } from '@/contexts/ShellContext';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';

type Props = { playback: Playback; lesson?: Lesson; title: string; isVideo: boolean; onToast?: OnToast };

/** What a member does with the lesson, beside listening. */
export function ActionRow({ playback, lesson, title, isVideo, onToast }: Props) {
  const { actionDisc, actionIcon } = useChromeLook(isVideo);
  const rate = useStore(playback, (state) => state.rate);
  const collection = useStore(playback, (state) => state.collection);

  async function share() {
    const outcome = await shareAction(CONTENT_SHARE_MESSAGE(title));
    if (outcome === 'copied') onToast?.('Copied, ready to paste');
  }

  return (
    <View style={styles.row}>
      <RoundButton
        label="Playback speed"
        size={48}
        background={actionDisc}
        onPress={() => playback.get().controls.cycleRate()}
      >
        <Text style={[styles.rate, { color: actionIcon }]}>{formatRate(rate)}</Text>
      </RoundButton>
      {lesson ? (
        <LessonReactions key={lesson.id} lessonId={lesson.id} isVideo={isVideo} />
      ) : (
        <DemoReactions />
      )}
      {lesson && collection?.id && (
        <LessonDownload
          key={`${collection.id}/${lesson.id}`}
          lesson={lesson}
          collection={collection}
          isVideo={isVideo}
          onToast={onToast}
        />
      )}
      <RoundButton label="Share" size={48} background={actionDisc} onPress={share}>
        <LiveShareIcon size={24} color={actionIcon} />
      </RoundButton>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  rate: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 13.5 },
});
