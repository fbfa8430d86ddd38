/*
 * Shows a learning path together with the collections recommended for it, above a button that
 * leads into the application. The path arrives complete in the route's parameters; only the
 * collections are loaded here, by ids taken from one of the path's templates. A failed load swaps
 * the list for a cell that can retry, while the cards and the button stay usable. Whether the path
 * is new changes the wording and nothing else.
 */
import { use } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import type { StackScreenProps } from '@react-navigation/stack';

import { getCollectionsByIds } from '@/api/contentGroup';
import type { LearningPath } from '@/api/learningPath/types';
import { ProjectScreenContainer } from '@/components/frame/ProjectScreenContainer';
import { FailedCell } from '@/components/states/FailedCell';
import { ProfileContext } from '@/contexts/ProfileContext';
import { useNoWayBack } from '@/device/back';
import { BalancedText } from '@/device/text/BalancedText';
import { useLoad } from '@/hooks/useLoad';
import { enterShell } from '@/navigation/navigationRef';
import type { LearningPathParams } from '@/navigation/routes';
import { surveyText } from '@/screens/LearningPath/survey/questionText';
import { LearningPathDottedComponent } from '@/screens/LearningPath/timeline/LearningPathDottedComponent';
import { COLORS } from '@/theme/colors';
import { DefaultBackground } from '@/theme/DefaultBackground';
import { BUTTON_SIZES, CHIN_HEIGHT_TRIMMED_STRICT, STATUS_BAR_HEIGHT } from '@/theme/layout';
import { AppStylesCSS } from '@/theme/styles';
import { font } from '@/theme/text';
import { LearningPathDescriptionCards } from './LearningPathDescriptionCards';

/** The collections that the latest survey recommends, or else those of the path itself. */
function recommendedIds(path: LearningPath) {
  // The last entry of the list counts as the latest survey, so this relies on the order in which
  // the surveys are stored.
  const latest = path.completedNextSurveys?.at(-1);
  // With completed surveys "a" and "b" this reads path["template-b"]. If there is no such
  // template, or no completed survey, the path's own template is used. The choice is between whole
  // templates: one that is found but lists no collections gives an empty result, not the
  // collections of the path's own.
  const template = (latest && path[`template-${latest}`]) || path.template;
  return template?.recommendedCollections ?? [];
}

/** The new growth path, from which the member steps into the application. */
export function LearningPathOverview({
  route,
}: StackScreenProps<LearningPathParams, 'LearningPathOverview'>) {
  const { createsLearningPath: isNew, learningPath } = route.params;
  const { currentProfile } = use(ProfileContext);
  const ids = recommendedIds(learningPath);
  // The joined ids are a key that compares by content: "a" and "b" give "a,b" on each render, even
  // if the array is a new one. Without ids the join is an empty string, which is turned into
  // undefined.
  const recommended = useLoad(ids.join() || undefined, getCollectionsByIds, ids, true);
  useNoWayBack();
  // The heading and the list depend on the ids and not on the loaded data, so the heading already
  // stands while the list is still empty. The list takes groups of collections, hence the array
  // around the single group.
  return (
    <ProjectScreenContainer type="justFlex">
      <DefaultBackground />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <BalancedText role="heading" aria-level={1} style={surveyText.title}>
          <Text style={surveyText.accent}>{currentProfile?.firstName}</Text>
          {`, your personalized growth path ${isNew ? 'is here!' : 'was updated!'}`}
        </BalancedText>
        <LearningPathDescriptionCards learningPath={learningPath} />
        {ids.length > 0 && (
          <Text role="heading" aria-level={2} style={styles.heading}>
            {isNew ? 'Start with one of these' : 'Based on your survey results'}
          </Text>
        )}
        {recommended.state === 'failed' ? (
          <FailedCell what="your collections" onRetry={recommended.retry} />
        ) : (
          ids.length > 0 && (
            <LearningPathDottedComponent
              learningPath={learningPath}
              allCollections={[recommended.data ?? []]}
              hideSurvey
              noDots
            />
          )
        )}
      </ScrollView>
      <View style={styles.foot}>
        <Pressable
          role="button"
          onPress={enterShell}
          style={({ pressed }) => [styles.button, pressed && styles.pressed]}
        >
          <Text style={styles.label}>{isNew ? 'Start my journey!' : 'Continue my journey!'}</Text>
        </Pressable>
      </View>
    </ProjectScreenContainer>
  );
}

/**
 * The foot is pulled up by half a button, so it overlaps the end of the scroll view. The content's
 * bottom padding of a full button lets the last item scroll clear of it: with a size of 48 the
 * overlap is 24 and the padding 48. The fallback to 0 matters because undefined plus 16 would be
 * NaN.
 */
const styles = StyleSheet.create({
  content: {
    gap: 24,
    paddingTop: STATUS_BAR_HEIGHT + 56,
    paddingHorizontal: 16,
    paddingBottom: BUTTON_SIZES.default,
  },
  heading: { ...font.h3Bold, color: COLORS.white },
  foot: {
    marginTop: -BUTTON_SIZES.default / 2,
    paddingHorizontal: 16,
    paddingBottom: (CHIN_HEIGHT_TRIMMED_STRICT ?? 0) + 16,
  },
  button: { ...AppStylesCSS.button.default, backgroundColor: COLORS.blues.primary2 },
  pressed: { opacity: 0.8 },
  label: { ...font.button.default, color: COLORS.white },
});
