/*
 * Draws the texts that introduce a survey page or question: logo, title, presentation, image,
 * body, list and footer, each only if it is there. Title, presentation, body and list texts first
 * have their placeholders replaced from the profile and the given keys. The header layout then
 * picks size, colour and alignment, and everything falls back to a plain look without it.
 */
import { use } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import type { SurveyBreakScreenItem } from '@/api/surveys/types';
import { CustomImage } from '@/components/CustomImage';
import { ProfileContext } from '@/contexts/ProfileContext';
import { BalancedText } from '@/device/text/BalancedText';
import { CrownLogo } from '@/theme/CrownLogo';
import { RADIUS } from '@/theme/layout';
import type { HeaderLayout } from './pageLayout';
import {
  customQuestionPresentationTextRenderer,
  customQuestionTextRenderer,
  processReplaceKeysFromText,
  surveyText,
  withLineBreaks,
  type ReplaceKeys,
} from './questionText';
import { SurveyListItem } from './SurveyListItem';

type Props = {
  title?: string | null;
  showKeloIcon?: boolean | null;
  highlightedText?: string | null;
  presentationText?: string | null;
  presentationHighlightedText?: string | null;
  imageUrl?: string;
  footerText?: string | null;
  body?: string | null;
  /**
   * The default of true applies only if this is left out; null hides the body just as false does.
   */
  showBody?: boolean | null;
  listItems?: SurveyBreakScreenItem[];
  headerLayout?: HeaderLayout;
  replaceKeys?: ReplaceKeys;
};

/** The head of a page or of a question: what it says before it asks. */
export function SurveyItemTitleDescription({
  title,
  showKeloIcon,
  highlightedText,
  presentationText,
  presentationHighlightedText,
  imageUrl,
  footerText,
  body,
  showBody = true,
  listItems = [],
  headerLayout = {},
  replaceKeys,
}: Props) {
  const { currentProfile } = use(ProfileContext);
  // Binds the profile and the keys once, so that the texts below are filled in from the same
  // source. It has to run before line breaks and highlights are applied, which work on the
  // finished text.
  const filled = (text?: string | null) => processReplaceKeysFromText(text, currentProfile, replaceKeys);
  const { title: titleLayout, presentationText: layout, reviewCard, paddingHorizontal } = headerLayout;
  const description = [
    layout?.isWhite ? surveyText.whiteDescription : surveyText.description,
    layout?.alignCenter && surveyText.centred,
  ];
  // Only a big title can carry a highlight. At the normal size highlightedText is ignored and the
  // title is shown as one plain string.
  const isBig = titleLayout?.fontSize === 'big';
  const heading = filled(title);
  // List items take the place of the presentation text: with even one of them it is false and
  // isn't drawn.
  const presentation = !listItems.length && withLineBreaks(filled(presentationText));
  const bodyText = showBody && withLineBreaks(filled(body));
  // The first item decides for the whole list: if it shows stars, all items get the tighter
  // spacing of cards, so the two kinds aren't meant to be mixed.
  const hasCards = !!listItems[0]?.display5Stars;

  // With an image the outer view has to fill its parent, because the image takes its height from
  // the space left over. The double negations turn an empty text into false, since React Native
  // doesn't accept a bare string inside a View.
  return (
    <View style={[{ paddingHorizontal }, !!imageUrl && styles.filling]}>
      {showKeloIcon && <CrownLogo size={48} />}
      {!!heading && (
        <BalancedText
          role="heading"
          aria-level={1}
          style={[
            isBig ? surveyText.title : surveyText.question,
            titleLayout?.alignCenter && surveyText.centred,
          ]}
        >
          {isBig ? customQuestionTextRenderer(heading, filled(highlightedText)) : heading}
        </BalancedText>
      )}
      {!!presentation && (
        <Text style={[description, { marginTop: layout?.marginTop ?? 8 }]}>
          {customQuestionPresentationTextRenderer(presentation, presentationHighlightedText)}
        </Text>
      )}
      {imageUrl && <CustomImage url={imageUrl} fit="contain" style={styles.image} />}
      <View style={styles.texts}>
        {!!bodyText && <Text style={[description, styles.body]}>{bodyText}</Text>}
        {listItems.length > 0 && (
          <View style={hasCards ? styles.cards : styles.list}>
            {listItems.map((item, index) => (
              <SurveyListItem
                key={index}
                item={{ ...item, text: withLineBreaks(filled(item.text)) ?? '' }}
                isQuoteWhite={reviewCard?.quoteTextIsWhite}
              />
            ))}
          </View>
        )}
        {!!footerText && <Text style={surveyText.footer}>{footerText}</Text>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  filling: { flex: 1 },
  image: { flex: 1, marginVertical: 16, borderRadius: RADIUS.big, overflow: 'hidden' },
  texts: { gap: 10 },
  body: { marginTop: 24, lineHeight: 20 },
  cards: { marginTop: 16, gap: 8 },
  list: { marginTop: 32, gap: 16 },
});
