/*
 * Draws the day's notes as quotes and, below them in the same card, the session of the day. Both
 * are optional and don't wait for each other. A note linked to a lesson gets a button that plays
 * it by id, while the session is played with its whole lesson. The loading props are gathered into
 * load and handed on to LoadState, which shows only while there is no note to show.
 */
import { Text, View } from 'react-native';

import type { Lesson } from '@/api/lessons/types';
import type { Note } from '@/api/notes/types';
import { BalancedText } from '@/device/text/BalancedText';
import { useNoteLessons } from '@/hooks/useNoteLessons';
import { format, parseDateToStringWithFormat } from '@/utils/dateFormat';
import { LoadState } from '@/v2/components/LoadState';
import { SessionButton } from '@/v2/components/SessionButton';
import { coverOf } from '@/v2/lib/coverOf';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { colorForPillarType } from '@/v2/theme/pillarColors';
import { themed } from '@/v2/theme/themed';
import { useJournalCard } from './journalCard';
import { SectionLabel } from './SectionLabel';

type Props = {
  /**
   * Shown in the order given; blank ones are dropped below.
   */
  notes: readonly Note[];
  /**
   * Missing while the day loads or if it has no session; that part of the card is then left out.
   */
  session?: Lesson;
  date: Date;
  isToday: boolean;
  isLoading: boolean;
  hasFailed: boolean;
  retry: () => void;
  onPlayLesson: (lesson: Lesson) => void;
  /** Notes know only the id of their lesson. */
  onPlayById: (lessonId: string) => void;
};

/** What was written on lessons that day, and the day's session. */
export function NotesCard({ notes, session, date, isToday, onPlayLesson, onPlayById, ...load }: Props) {
  const styles = useStyles();
  const { card } = useJournalCard();
  // Trimmed only for the test. A note of spaces is dropped, but a note that is shown keeps its
  // text as written.
  const written = notes.filter(({ text }) => text.trim());
  // Gives the lessons behind the notes by id, for their covers. The session's lesson is passed
  // along too. A lesson that isn't in the result gives coverOf undefined, so a note can show its
  // button before or without its lesson.
  const noteLessons = useNoteLessons(written, session ? [session] : []);
  const day = isToday ? 'Today' : parseDateToStringWithFormat(date, format.monthDay);
  // Joins what there is: "Sleep" and "Rest" give "Sleep · Rest", "Sleep" alone stays "Sleep", and
  // with neither the text is empty. In that last case the day below is drawn without its leading
  // dot.
  const about = [session?.category, session?.pillarExpertise].filter(Boolean).join(' · ');
  // The order of the cases matters. Notes at hand are shown whatever the loading state, then comes
  // loading or failure, and "No notes" is said only when loading is over and has not failed. A
  // note's button needs both a link of type lesson and a title, since the title is its text and
  // its label.
  return (
    <View>
      <SectionLabel icon="notes" text="NOTES" />
      <View style={[card, styles.card]}>
        {written.map(({ id, text, linkedContentId, linkedContentType, linkedContentTitle }) => (
          <View key={id} style={styles.note}>
            <Text selectable style={styles.text}>{`“${text}”`}</Text>
            {linkedContentType === 'lesson' && !!linkedContentTitle && (
              <SessionButton
                label={`Play ${linkedContentTitle}`}
                thumbSize={36}
                {...coverOf(noteLessons.get(linkedContentId))}
                onPress={() => onPlayById(linkedContentId)}
                style={styles.source}
              >
                <Text numberOfLines={1} style={styles.sourceTitle}>
                  {linkedContentTitle}
                </Text>
              </SessionButton>
            )}
          </View>
        ))}
        {!written.length &&
          (load.isLoading || load.hasFailed ? (
            <LoadState {...load} isInCard what="your notes" />
          ) : (
            <Text style={styles.none}>No notes</Text>
          ))}
        {session && (
          <View style={styles.session}>
            <Text style={styles.kicker}>KELO SESSION OF THE DAY</Text>
            <SessionButton
              label={session.title}
              color={colorForPillarType(session.pillarType)}
              imageUrls={session.imageUrl ? [session.imageUrl] : undefined}
              thumbSize={70}
              onPress={() => onPlayLesson(session)}
            >
              <BalancedText numberOfLines={2} style={styles.title}>
                {session.title}
              </BalancedText>
              <View style={styles.metaLine}>
                <Text numberOfLines={1} style={[styles.meta, styles.about]}>
                  {about}
                </Text>
                <Text numberOfLines={1} style={[styles.meta, styles.day]}>
                  {about ? `\u00a0· ${day}` : day}
                </Text>
              </View>
            </SessionButton>
          </View>
        )}
      </View>
    </View>
  );
}

/**
 * The category line and the day are separate texts so that only the first shrinks. The day begins
 * with a non-breaking space, which keeps it apart from the text before it.
 */
const useStyles = themed(({ palette }) => ({
  card: { gap: 12 },
  note: {
    padding: 16,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: palette.acNoteBorder,
    backgroundColor: palette.acNoteBg,
  },
  text: { fontFamily: FONT_FAMILY_V2.regular, fontSize: 15, lineHeight: 22, color: palette.acNoteText },
  source: { marginTop: 14, paddingTop: 14, borderTopWidth: 1, borderColor: palette.acNoteSrcBorder },
  sourceTitle: { fontFamily: FONT_FAMILY_V2.medium, fontSize: 13.5, color: palette.acNoteSrcText },
  none: { fontFamily: FONT_FAMILY_V2.regular, fontStyle: 'italic', fontSize: 15, color: palette.journalDow },
  session: { gap: 12, marginTop: 8 },
  kicker: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 11, letterSpacing: 1, color: '#E0A85A' },
  title: {
    fontFamily: FONT_FAMILY_V2.semibold,
    fontSize: 16,
    lineHeight: 21,
    color: palette.journalSessionTitle,
  },
  metaLine: { flexDirection: 'row' },
  /** Where the line is too short, the day stays. */
  about: { flexShrink: 1 },
  day: { flexShrink: 0 },
  meta: { fontFamily: FONT_FAMILY_V2.medium, fontSize: 12.5, color: palette.journalSessionMeta },
}));
