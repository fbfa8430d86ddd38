/*
 * Chooses one of four contents for a search without a list: the spinner, a failure with a retry,
 * the message that nothing was found, or an introduction to the tab. The checks run in that order
 * and the first that holds wins, so the introduction is what remains when the caller reports
 * nothing. Whichever it is, it sits in a page that closes the keyboard when touched.
 */
import { Keyboard, Pressable, StyleSheet, Text } from 'react-native';

import { LargeActivityIndicator } from '@/components/states/indicators';
import { useAnnounced } from '@/device/announce/useAnnounced';
import { BalancedText } from '@/device/text/BalancedText';
import { LiveText } from '@/device/text/LiveText';
import { COLORS } from '@/theme/colors';
import { HIT_SLOP } from '@/theme/layout';
import { font } from '@/theme/text';
import { SearchDrawing } from './SearchDrawing';

/**
 * Title first, then the line below it; `content` takes them apart by position.
 */
const INTRODUCTIONS = {
  library: ['Explore the Kelo library', 'Search for titles, experts, pillar, and categories.'],
  experts: ['Explore the Kelo Experts', 'Find insights from world-class mentors and thought leaders.'],
};

type Props = {
  searchQuery: string;
  isLoadingData: boolean;
  resultsNotFound: boolean;
  /** Given when the search has failed. */
  onRetry?: () => void;
  context: keyof typeof INTRODUCTIONS;
};

/** Fills the search while there is nothing to list. */
export function EmptyState({ searchQuery, isLoadingData, resultsNotFound, onRetry, context }: Props) {
  // Stands outside `content` because a hook has to run on every render, whichever content is
  // chosen. Undefined means there is nothing to announce.
  useAnnounced(resultsNotFound ? `No results for ${searchQuery}` : undefined);
  function content() {
    // Comes before the failure, so a retry that is loading shows the spinner in place of the old
    // alert.
    if (isLoadingData) return <LargeActivityIndicator />;
    // The handler itself is the sign of a failure; a caller that passes it at other times would
    // hide the results' message and the introduction.
    if (onRetry)
      return (
        <>
          <LiveText role="alert" style={styles.text}>
            Something went wrong. Please try again.
          </LiveText>
          <Pressable
            role="button"
            hitSlop={HIT_SLOP.default}
            onPress={onRetry}
            style={({ pressed }) => pressed && styles.pressed}
          >
            <Text style={styles.retry}>Try again</Text>
          </Pressable>
        </>
      );
    if (resultsNotFound)
      return (
        <>
          <Text role="status" style={styles.text}>
            No results for<Text style={styles.bold}>{` '${searchQuery}'`}</Text>
          </Text>
          <BalancedText style={styles.text}>Try again using different spelling or keywords.</BalancedText>
        </>
      );
    const [title, line] = INTRODUCTIONS[context];
    return (
      <>
        <SearchDrawing />
        <BalancedText style={[styles.text, styles.bold]}>{title}</BalancedText>
        <BalancedText style={styles.text}>{line}</BalancedText>
      </>
    );
  }

  // Pressable only to dismiss the keyboard. It is no element of its own for screen readers or the
  // tab key, so that the retry button inside stays reachable by itself.
  return (
    <Pressable accessible={false} tabIndex={-1} onPress={Keyboard.dismiss} style={styles.page}>
      {content()}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    width: 200,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    paddingBottom: 80,
  },
  text: { ...font.paragraph, textAlign: 'center', color: COLORS.greys.medium },
  bold: font.paragraphBold,
  retry: { ...font.paragraphBold, color: COLORS.golds.dark },
  pressed: { opacity: 0.6 },
});
