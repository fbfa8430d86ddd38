import type { Tokens } from '@/v2/theme/tokens';

const HEADLINE_LINE = 1.5;
const TITLE_LINE = 1.2;
const ARTWORK = 158;
const KICKER_ROW = 17;
const MEMBERS_ROW = 20;
const COUNTERS_ROW = 24;
/** The smallest scales of the artwork and of the texts, however long the texts are. */
const LEAST_ARTWORK = 0.45;
const LEAST_TEXT = 0.8;
/** Long texts need more room. This part of it comes from smaller artwork, the rest from smaller text. */
const ARTWORK_PART = 0.7;

export type LineCounts = { headline: number; title: number };
type Place = {
  height?: number;
  hugContent?: boolean;
  /** The height that is in view at once. A feed card that is a little higher than that gets smaller artwork. */
  room?: number;
};
type TextSize = { fontSize: number; lineHeight: number };

export type CardLayout = {
  /** The card's texts and artwork are made to fit `height`. */
  isFitted: boolean;
  height?: number;
  artworkScale: number;
  headline: TextSize;
  title: TextSize;
};

/** Both texts before anything shrinks: lines are counted at these sizes. */
export const fullTextSizes = ({ fsCardHeadline, fsCardTitle }: Tokens) => ({
  headline: { fontSize: fsCardHeadline, lineHeight: fsCardHeadline * HEADLINE_LINE },
  title: { fontSize: fsCardTitle, lineHeight: fsCardTitle * TITLE_LINE },
});

/** The height of a card with two lines of headline and of title, and no artwork. */
function chromeHeight(tokens: Tokens) {
  const { headline, title } = fullTextSizes(tokens);
  return (
    2 * tokens.cardPad -
    2 +
    KICKER_ROW +
    tokens.cardHeadlineMarginTop +
    2 * headline.lineHeight +
    tokens.cardThumbMarginTop +
    tokens.cardTitleMarginTop +
    2 * title.lineHeight +
    tokens.cardMembersMarginTop +
    MEMBERS_ROW +
    tokens.cardSplitMarginTop +
    tokens.btnH +
    tokens.cardStatsMarginTop +
    COUNTERS_ROW
  );
}

const shrunk = ({ fontSize, lineHeight }: TextSize, factor: number): TextSize => ({
  fontSize: fontSize * factor,
  lineHeight: lineHeight * factor,
});

/** How large a session card's artwork and texts are drawn, so that nothing runs out of a card of fixed height. */
export function cardLayout(
  tokens: Tokens,
  { height, hugContent, room = 0 }: Place,
  lines: LineCounts,
): CardLayout {
  const { headline, title } = fullTextSizes(tokens);
  const isFitted = height !== undefined || !!hugContent;
  if (!isFitted) return { isFitted, artworkScale: tokens.cardArt, headline, title };

  const chrome = chromeHeight(tokens);
  const feedHeight = tokens.feedCardHeight || undefined;
  const most = tokens.cardArt * (height === undefined && feedHeight ? tokens.feedCardScale : 1);
  const least = LEAST_ARTWORK * tokens.cardArt;
  const isTight = room < chrome + ARTWORK * tokens.cardArt && room >= chrome + ARTWORK * least;
  const given = height ?? feedHeight ?? (isTight ? room : undefined);
  const scale =
    given === undefined ? tokens.cardArt : Math.min(most, Math.max(least, (given - chrome) / ARTWORK));

  const excess =
    Math.max(0, lines.headline - 2) * headline.lineHeight + Math.max(0, lines.title - 2) * title.lineHeight;
  const texts = lines.headline * headline.lineHeight + lines.title * title.lineHeight;
  const artwork = ARTWORK * scale;
  const artworkFactor = Math.max(LEAST_ARTWORK, (artwork - ARTWORK_PART * excess) / artwork);
  const textFactor = Math.max(LEAST_TEXT, (texts - (1 - ARTWORK_PART) * excess) / texts);
  return {
    isFitted,
    height: given ?? chrome + ARTWORK * tokens.cardArt,
    artworkScale: scale * artworkFactor,
    headline: shrunk(headline, textFactor),
    title: shrunk(title, textFactor),
  };
}
