/*
 * Wraps the survey cell in a titled section and ties its button to the survey found in the
 * section's data.
 */
import type { LearningPathSection } from '@/api/appData/types';
import type { Survey } from '@/api/surveys/types';
import { Section } from '@/components/sections/Section';
import { SurveyCell } from './SurveyCell';

type Props = { title: string; section: LearningPathSection; onSurveyPress: (survey: Survey) => void };

/** Stands where the growth path will be, until its survey is done. */
export function SurveySection({ title, section, onSurveyPress }: Props) {
  // Missing data is read as an empty object: the status becomes "notStarted", and a press does
  // nothing because there is no survey to hand on.
  const { survey, initialSurveyStatus = 'notStarted' } = section.data ?? {};
  return (
    <Section title={title}>
      <SurveyCell status={initialSurveyStatus} onPress={() => survey && onSurveyPress(survey)} />
    </Section>
  );
}
