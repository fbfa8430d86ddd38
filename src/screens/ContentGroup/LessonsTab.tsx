/*
 * Lists the lessons it is given, or a line of text when there are none. CollectionTabs has already
 * chosen which lessons belong here.
 */
import { StyleSheet, Text } from 'react-native';

import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import { LessonCell } from '@/components/lessons/LessonCell';
import { COLORS } from '@/theme/colors';
import { font } from '@/theme/text';

/**
 * Whatever isn't named in the component's parameters is spread onto each LessonCell, so a prop
 * added here reaches the cells too.
 */
type Props = {
  collection: ContentGroup;
  lessons: readonly Lesson[];
  emptyText?: string;
  fromOnboardingChecklist?: boolean;
};

/** A collection's lessons, or those of them that answer members' questions. */
export const LessonsTab = ({ lessons, emptyText = 'There are no lessons available', ...within }: Props) =>
  lessons.length ? (
    lessons.map((lesson) => <LessonCell key={lesson.id} lesson={lesson} {...within} />)
  ) : (
    <Text style={styles.empty}>{emptyText}</Text>
  );

const styles = StyleSheet.create({ empty: { ...font.h4Bold, marginTop: 16, color: COLORS.white } });
