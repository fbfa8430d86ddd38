/*
 * Turns the results of a learning path into two pillar cards side by side and, if there is a big
 * goal, one more card with texts about it. The goal's texts are first gathered as a list of
 * headers and texts, leaving out what would be empty of meaning or said twice, and then drawn in
 * one loop. Without results nothing is drawn at all.
 */
import { StyleSheet, Text, View } from 'react-native';

import type { BigGoal, LearningPath, LearningPathResults } from '@/api/learningPath/types';
import { COLORS } from '@/theme/colors';
import { RADIUS } from '@/theme/layout';
import { font } from '@/theme/text';
import { PillarIcon } from './PillarIcon';

/**
 * Ignores case, so "Other" and "OTHER" count too. A missing text gives undefined, which counts as
 * no.
 */
const isOther = (text?: string) => text?.toLowerCase() === 'other';

/** Whether the goal says more than "I can achieve", which stands below it. */
const isGoalTelling = ({ goal, pillarSetGoal }: BigGoal) =>
  !!goal && !isOther(goal) && goal.toLowerCase() !== pillarSetGoal?.description.toLowerCase();

const PillarCard = ({
  pillar,
  caption,
  results,
}: {
  /**
   * Serves as the key into results.pillars and also picks the icon. A key without an entry there
   * leaves the name blank but keeps the card and its caption.
   */
  pillar: string;
  caption: string;
  results: LearningPathResults;
}) => (
  <View style={[styles.card, styles.pillar]}>
    <View style={styles.row}>
      <PillarIcon pillarType={pillar} />
      <Text style={styles.name}>{results.pillars[pillar]?.pillarDisplayName}</Text>
    </View>
    <Text style={styles.caption}>{caption}</Text>
  </View>
);

/** What the survey found: the strongest and the weakest pillar, and the member's goal. */
export function LearningPathDescriptionCards({
  learningPath,
}: {
  learningPath: Pick<LearningPath, 'results'>;
}) {
  const { results } = learningPath;
  if (!results) return null;
  const { strongPillar, weakPillar, bigGoal } = results;
  const achievable = bigGoal?.pillarSetGoal?.description;
  // The goal is joined to the pillar's name only if it adds something. With the goal "Sleep
  // better", the description "sleep better" and the pillar name "Physical", the line reads just
  // "Physical"; with another description it reads "Sleep better  •  Physical". The filter drops
  // false and empty parts, so no separator is left dangling. The headers are also the React keys
  // below and must stay distinct.
  const sections = bigGoal
    ? [
        { header: 'BIGGEST GOAL', text: bigGoal.description },
        {
          header: 'FOCUS ON',
          text: [isGoalTelling(bigGoal) && bigGoal.goal, bigGoal.pillarName].filter(Boolean).join('  •  '),
        },
        ...(isOther(achievable) ? [] : [{ header: 'I CAN ACHIEVE', text: achievable }]),
      ]
    : [];
  return (
    <View style={styles.cards}>
      <View style={styles.pillars}>
        <PillarCard pillar={strongPillar} caption="Most impactful" results={results} />
        <PillarCard pillar={weakPillar} caption="Lowest hanging fruit" results={results} />
      </View>
      {sections.length > 0 && (
        <View style={[styles.card, styles.goal]}>
          {sections.map(({ header, text }) => (
            <View key={header} style={styles.section}>
              <Text style={styles.header}>{header}</Text>
              <Text style={styles.text}>{text}</Text>
            </View>
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  cards: { gap: 8 },
  pillars: { flexDirection: 'row', gap: 8 },
  card: { padding: 16, borderRadius: RADIUS.big, backgroundColor: COLORS.greys.veryDark },
  pillar: { flex: 1, alignItems: 'center', gap: 6 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { ...font.paragraphBold, color: COLORS.white },
  caption: { ...font.small, color: COLORS.greys.medium },
  goal: { gap: 16 },
  section: { gap: 4 },
  header: { ...font.smallBold, color: COLORS.greys.medium },
  text: { ...font.paragraph, color: COLORS.white },
});
