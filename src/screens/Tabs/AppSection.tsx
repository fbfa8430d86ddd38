/*
 * Renders one section of a tab with the body that `sectionRow` picks for it, and hands that body a
 * handler for each kind of press. The handlers open groups, start lessons or navigate, and pass
 * `contextScreen` along where a group, lesson or survey is opened.
 */
import { use } from 'react';
import { useNavigation } from '@react-navigation/native';

import type { TabSection } from '@/api/appData/types';
import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import type { Survey } from '@/api/surveys/types';
import { AnalyticsContext } from '@/contexts/AnalyticsContext';
import { useOpenGroup } from '@/playback/useOpenGroup';
import { usePlayerNavigation } from '@/playback/usePlayerNavigation';
import { EVENTS } from '@/providers/AnalyticsProvider/defines';
import { sectionRow } from './sectionTable';
import type { ContextScreen } from './types';

const USUAL_TITLES: Record<string, string> = {
  bundleList: 'Bundles',
  dailyKeloSessions: 'Daily Kelo sessions',
};

/**
 * A goals list gets no title even if the section has one. For other types an empty title falls
 * through to the table, then to 'Collections'.
 */
const titleOf = ({ type, title }: TabSection) =>
  type === 'goalsList' ? '' : title || USUAL_TITLES[type] || 'Collections';

type Props = { section: TabSection; contextScreen: ContextScreen };

/** One section of a tab, and where a press in it leads. */
export function AppSection({ section, contextScreen }: Props) {
  const navigation = useNavigation();
  const { sendEvent } = use(AnalyticsContext);
  const { initializePlayer } = usePlayerNavigation();
  const { pressGroup, openGroup } = useOpenGroup(contextScreen);

  function onSurveyPress(survey: Survey) {
    // Without a type the press does nothing: no event is sent and no form opens.
    if (!survey.type) return;
    void sendEvent(
      EVENTS.survey_open({
        context: contextScreen,
        surveyIdentifier: survey.id,
        surveyName: survey.name,
        surveyType: survey.type,
      }),
    );
    navigation.navigate('LearningPath', { screen: 'SurveyForm', params: { survey } });
  }

  function onSeeAll() {
    // Daily sessions have a screen of their own that takes no section. The other two need it to
    // read the whole list.
    if (section.type === 'dailyKeloSessions') navigation.navigate('DailyKelo');
    else navigation.navigate(section.type === 'userNewLessons' ? 'SeeAllLessons' : 'SeeAll', { section });
  }

  const row = sectionRow(section);
  // Stands after the hooks, which must run in the same order on each render.
  if (!row) return null;
  // The body shows the title with its fallback, but the group handlers pass on the section's own
  // title, which may be missing.
  return (
    <row.body
      section={section}
      title={titleOf(section)}
      onPress={(group: ContentGroup) => pressGroup(group, section.title)}
      onGoToContentGroup={(group: ContentGroup) => openGroup(group, section.title)}
      onLessonPress={(lesson: Lesson) => void initializePlayer(lesson, contextScreen)}
      onSurveyPress={onSurveyPress}
      onNotePress={(content: Lesson) => navigation.navigate('AddNote', { content })}
      onSeeAll={onSeeAll}
    />
  );
}
