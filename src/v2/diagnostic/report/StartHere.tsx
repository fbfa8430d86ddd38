/*
 * Turns the scores into next steps. The strongest and the lowest pillar are picked from the
 * scores, a path is sought for each in two catalogues, and a mentor for the strongest. Paths and
 * mentor are optional, so the advice still stands when a lookup finds nothing. Presses on the
 * cards are passed to the openings, after the catalogue item has been converted to the shape they
 * take.
 */
import { Text } from 'react-native';

import { useRealMentorDirectory } from '@/v2/catalogue/mentorDirectory';
import type { UserPathWithProgress } from '@/v2/catalogue/paths';
import { realMentorToMock } from '@/v2/catalogue/realMentorAdapters';
import { realPathToMock } from '@/v2/catalogue/realPathAdapters';
import { useAllPathsCatalogue } from '@/v2/catalogue/useAllPathsCatalogue';
import { useRealPaths } from '@/v2/catalogue/useRealPaths';
import type { DiagnosticResultsScreenProps } from '@/v2/diagnostic/types';
import type { DiagnosticScores } from '@/v2/lib/diagnostic/pillars';
import {
  lowestOf,
  mentorForPillar,
  nextTarget,
  pathForPillar,
  strongestOf,
} from '@/v2/lib/diagnostic/recommendations';
import { MatchedMentor } from './MatchedMentor';
import { PillarAdvice } from './PillarAdvice';
import { ReportPathCard } from './ReportPathCard';
import { ReportSection } from './ReportSection';
import { useReportStyles } from './reportStyles';

export type ReportOpenings = Pick<
  DiagnosticResultsScreenProps,
  'onOpenCourse' | 'onSelectPath' | 'onPlayPath' | 'onRetake'
>;

type Props = { scores: DiagnosticScores; openings: ReportOpenings };

/** What to do next: a path for the strongest pillar and one for the lowest, and a mentor. */
export function StartHere({ scores, openings }: Props) {
  const { bold } = useReportStyles();
  const { paths: picked } = useRealPaths();
  const { paths: all } = useAllPathsCatalogue();
  const { mentors } = useRealMentorDirectory();

  const strongest = strongestOf(scores);
  const lowest = lowestOf(scores);
  // Without a target the second advice says that the lowest pillar is already at 10/10.
  const target = nextTarget(scores);
  // Has to come before the lowest pillar's path, which is chosen from what this one leaves over.
  const strengthPath = pathForPillar(strongest.p.key, picked, all);
  // Drops the path already shown, by its contentGroupId. It is applied to both lists, since a path
  // removed from one could otherwise come back from the other. If no strength path was found,
  // nothing is dropped.
  const others = (paths: UserPathWithProgress[]) =>
    paths.filter(({ contentGroupId }) => contentGroupId !== strengthPath?.contentGroupId);
  const lowestPath = pathForPillar(lowest.p.key, others(picked), others(all));
  const mentor = mentorForPillar(strongest.p.key, mentors);

  // Gives undefined for a missing path, which React draws as nothing, so PillarAdvice then shows
  // its text alone. Both callbacks convert the path only when pressed.
  const cardOf = (path?: UserPathWithProgress) =>
    path && (
      <ReportPathCard
        path={path}
        onOpen={() => openings.onSelectPath(realPathToMock(path))}
        onPlay={() => openings.onPlayPath(realPathToMock(path))}
      />
    );

  return (
    <ReportSection title="Start here">
      <PillarAdvice
        {...strongest}
        isStrength
        lead="This is what's pulling you forward. Double down and let it compound."
      >
        {cardOf(strengthPath)}
      </PillarAdvice>
      <PillarAdvice
        {...lowest}
        lead={
          target ? (
            <>
              {`Your lowest pillar is dragging the rest. Get ${lowest.p.label} to ${target.target.toFixed(1)}/10 and your KELO Score jumps to `}
              <Text style={bold}>{target.overall}</Text>.
            </>
          ) : (
            'Your lowest pillar is still a 10/10. Keep every pillar where it is.'
          )
        }
      >
        {cardOf(lowestPath)}
      </PillarAdvice>
      {mentor && (
        <MatchedMentor
          mentor={mentor}
          pillar={strongest.p.label}
          onOpen={() => openings.onOpenCourse(realMentorToMock(mentor))}
        />
      )}
    </ReportSection>
  );
}
