/*
 * Stands in for the card while the result is loading or could not be loaded. LoadState gets
 * hasFailed and its opposite as isLoading, so exactly one of them holds, and retry is handed on
 * for the failed case.
 */
import { Text, View } from 'react-native';

import { LoadState } from '@/v2/components/LoadState';
import type { UnknownDiagnostic } from '@/v2/diagnostic/types';
import { useDiagnosticStyles } from './diagnosticStyles';
import { PentagonGlyph } from './PentagonGlyph';

/** The card while nobody knows whether there is a result: it invites to nothing. */
export function DiagnosticUnknown({ hasFailed, retry }: UnknownDiagnostic) {
  const styles = useDiagnosticStyles();
  return (
    <View style={styles.start}>
      <PentagonGlyph size={104} />
      <Text style={[styles.kicker, styles.startKicker]}>KELO</Text>
      <Text style={styles.title}>Five Pillar Diagnostic</Text>
      <LoadState isLoading={!hasFailed} hasFailed={hasFailed} retry={retry} what="your results" />
    </View>
  );
}
