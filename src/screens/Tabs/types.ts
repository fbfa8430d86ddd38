import type { TabSection } from '@/api/appData/types';
import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import type { Survey } from '@/api/surveys/types';

/** Whose sections are shown. Plays and openings are reported under this name. */
export type ContextScreen = 'home' | 'library' | 'experts' | 'journal' | 'account';

/** What every section's body is given. */
export type SectionProps = {
  section: TabSection;
  /** The section's own title, or the usual one of its kind. */
  title: string;
  /** A card: plays the one lesson that it stands for, or opens the group. */
  onPress: (group: ContentGroup) => void;
  /** A card's link to the group around its lesson. */
  onGoToContentGroup: (group: ContentGroup) => void;
  onLessonPress: (lesson: Lesson) => void;
  onSurveyPress: (survey: Survey) => void;
  /** The lesson that the note is about. */
  onNotePress: (lesson: Lesson) => void;
  onSeeAll: () => void;
};
