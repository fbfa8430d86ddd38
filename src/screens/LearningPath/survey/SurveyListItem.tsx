/*
 * Draws one entry of a break screen's list in one of two forms, chosen by `display5Stars`. Without
 * it the entry is a row of icon and text, and `highlightedText`, `footerText` and `isQuoteWhite`
 * have no effect. With it the entry is a dark card: the quote with its highlighted part picked
 * out, then the stars, joined by a portrait and a name if there is a `footerText`.
 */
import { StyleSheet, Text, View } from 'react-native';

import type { SurveyBreakScreenItem } from '@/api/surveys/types';
import { CustomImage } from '@/components/CustomImage';
import { FiveStarsDrawing } from '@/components/storeReview/FiveStarsDrawing';
import { COLORS } from '@/theme/colors';
import { RADIUS } from '@/theme/layout';
import { font } from '@/theme/text';
import { customQuestionPresentationTextRenderer, surveyText } from './questionText';

type Props = { item: SurveyBreakScreenItem; isQuoteWhite?: boolean };

/** A row with its icon, or what a member says under five stars. */
export function SurveyListItem({ item, isQuoteWhite }: Props) {
  const { text, iconUrl, highlightedText, footerText, display5Stars } = item;
  if (!display5Stars)
    return (
      <View style={styles.row}>
        {iconUrl && <CustomImage url={iconUrl} fit="contain" style={styles.icon} />}
        <Text style={[surveyText.description, styles.rowText]}>{text}</Text>
      </View>
    );
  // Made once and placed in one of two spots: under the name when there is a `footerText`, else
  // alone at the end of the card. In the second case `iconUrl` isn't drawn, as the portrait
  // belongs to the person's row.
  const stars = <FiveStarsDrawing width={84} height={16} />;
  return (
    <View style={styles.card}>
      {!!text && (
        <Text style={isQuoteWhite ? surveyText.whiteDescription : surveyText.description}>
          {customQuestionPresentationTextRenderer(text, highlightedText)}
        </Text>
      )}
      {footerText ? (
        <View style={styles.person}>
          {iconUrl && <CustomImage url={iconUrl} color={COLORS.black} style={styles.portrait} />}
          <View style={styles.words}>
            <Text style={styles.name}>{footerText}</Text>
            {stars}
          </View>
        </View>
      ) : (
        stars
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingBottom: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: COLORS.utility.mediumGreyTransparentSeparator,
  },
  icon: { width: 32, height: 32, borderRadius: RADIUS.default, overflow: 'hidden' },
  rowText: { flex: 1 },
  card: { gap: 12, padding: 16, borderRadius: RADIUS.big, backgroundColor: COLORS.greys.veryDark },
  person: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  portrait: { width: 42, height: 42, borderRadius: 20, overflow: 'hidden' },
  words: { flex: 1, gap: 4 },
  name: { ...font.small, color: COLORS.greys.medium },
});
