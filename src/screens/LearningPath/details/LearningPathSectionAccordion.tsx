/*
 * Loads the collections of one path and stacks the progress card, the description cards and the
 * dotted timeline. Only the timeline depends on the load: a failure puts a retry in its place and
 * leaves the cards above alone, and until there is data it is drawn with undefined collections.
 */
import { View } from 'react-native';

import type { LearningPathSectionData } from '@/api/appData/types';
import { getCollectionsByIds } from '@/api/contentGroup';
import type { RawLearningPath } from '@/api/learningPath/types';
import { FailedCell } from '@/components/states/FailedCell';
import { useLoad } from '@/hooks/useLoad';
import { LearningPathDescriptionCards } from '@/screens/LearningPath/overview/LearningPathDescriptionCards';
import { LearningPathDottedComponent } from '@/screens/LearningPath/timeline/LearningPathDottedComponent';
import { useOpenCollection } from '@/screens/LearningPath/timeline/useOpenCollection';
import { isProjectError } from '@/utils/errors';
import { LearningPathProgressCard } from './LearningPathProgressCard';

/** The collections that each of the path's surveys has unlocked. */
async function getCollections({ surveyType, nextSurveys = [], availableCollections = {} }: RawLearningPath) {
  // The ids of all the surveys go out in one request; a survey without an entry adds none.
  const lists = [surveyType, ...nextSurveys].flatMap((key) => availableCollections[key] ?? []);
  const answer = await getCollectionsByIds.orError(lists, true);
  if (isProjectError(answer)) return answer;
  // Splits the flat answer back into one list per survey, in the order of the surveys. A survey
  // without an entry gets no list: with surveys a, b, c and ids {a: [1, 2], c: [3]} the result is
  // two lists, the collections 1 and 2, then 3.
  return [surveyType, ...nextSurveys].flatMap((key) => {
    const ids = availableCollections[key];
    return ids ? [answer.filter(({ id }) => ids.includes(id))] : [];
  });
}

type Props = { learningPath: RawLearningPath; itemData?: LearningPathSectionData };

/** Everything about one path below the radar. */
export function LearningPathSectionAccordion({ learningPath, itemData }: Props) {
  // Decides the key of the load: the path's id, or undefined when the template recommends no
  // collections.
  const hasCollections = !!learningPath.template?.recommendedCollections?.length;
  const collections = useLoad(hasCollections ? learningPath.id : undefined, () =>
    getCollections(learningPath),
  );
  const onCollectionPress = useOpenCollection();
  return (
    <View style={{ gap: 8 }}>
      <LearningPathProgressCard learningPath={learningPath} itemData={itemData} />
      <LearningPathDescriptionCards learningPath={learningPath} />
      <View style={{ marginTop: 8 }}>
        {collections.state === 'failed' ? (
          <FailedCell what="your collections" onRetry={collections.retry} />
        ) : (
          <LearningPathDottedComponent
            learningPath={learningPath}
            allCollections={collections.data}
            itemData={itemData}
            onCellPress={onCollectionPress}
          />
        )}
      </View>
    </View>
  );
}
