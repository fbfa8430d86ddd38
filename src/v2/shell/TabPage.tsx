import type { PropsWithChildren } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import type { PageKind } from '@/theme/sizeClasses';
import { PageWidthContextV2, useV2Theme } from '@/v2/theme/useV2Theme';

/** A page of the shell at its widest, in the middle. Beside a side rail its content is told how wide the page is. */
export function TabPage({ kind, children }: PropsWithChildren<{ kind: PageKind }>) {
  const { pageMaxWidth, sideRail, sizeClass, contentWidth, palette } = useV2Theme();
  const { width, height } = useWindowDimensions();
  // A landscape tablet shows the journal in two columns.
  const twoColumns = kind === 'journal' && sizeClass === 'tabletWide' && width > height;
  const maxWidth = twoColumns ? 1120 : pageMaxWidth(kind);
  const pageWidth = sideRail ? Math.min(contentWidth, maxWidth ?? contentWidth) : null;
  return (
    <PageWidthContextV2 value={pageWidth}>
      {/* What is left and right of the page belongs to it, too. */}
      <View style={[styles.ground, kind !== 'feed' && { backgroundColor: palette.networkBg }]}>
        <View style={[styles.page, kind !== 'feed' && { maxWidth }]}>{children}</View>
      </View>
    </PageWidthContextV2>
  );
}

const styles = StyleSheet.create({
  ground: { flex: 1 },
  page: { flex: 1, width: '100%', alignSelf: 'center' },
});
