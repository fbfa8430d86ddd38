/*
 * Checks how a fixed card height is shared between artwork and texts, using the app's real tokens
 * for a large and a compact window. The expected numbers depend on those tokens, so changing one
 * can move them.
 */
import { getTokensV2 } from '@/v2/theme/tokens';
import { cardLayout } from './cardLayout';

const large = getTokensV2('large');
const compact = getTokensV2('compact');
const twoLines = { headline: 2, title: 2 };
const at = (feedCardHeight: number, feedCardScale = 1) => ({ ...large, feedCardHeight, feedCardScale });

// Without artwork the large card is 427.9 high, so 560 leaves 132.1 of the artwork's 158, a scale
// of 0.836. At 600 the quotient is 1.089, which feedCardScale caps at 1.05.
test.each([
  ['as high as its content without a feed height', large, 585.9, 1],
  ['the same in a small window', compact, 471.36, 0.82],
  ['smaller artwork in a low feed card', at(560), 560, 0.836],
  ['artwork no larger than the window allows', at(600, 1.05), 600, 1.05],
])('%s', (_, tokens, height, artworkScale) => {
  const layout = cardLayout(tokens, { hugContent: true }, twoLines);
  expect(layout.height).toBeCloseTo(height, 1);
  expect(layout.artworkScale).toBeCloseTo(artworkScale, 2);
});

// The smallest artwork brings the compact card to about 400. A room of 380 is below that, so it is
// ignored.
test.each([
  ['gives up artwork to end above the bars', 409, 409, 0.423],
  ['stays whole where that is not enough', 380, 471.36, 0.82],
])('a card in a small window %s', (_, room, height, artworkScale) => {
  const layout = cardLayout(compact, { hugContent: true, room }, twoLines);
  expect(layout.height).toBeCloseTo(height, 1);
  expect(layout.artworkScale).toBeCloseTo(artworkScale, 2);
});

test('a third line takes its room from the artwork and the texts', () => {
  const layout = cardLayout(at(600), { hugContent: true }, { headline: 3, title: 2 });
  // The extra line is 26.25 high: 0.7 of it comes off the artwork's 158, the rest off the texts.
  expect(layout.artworkScale).toBeCloseTo(0.884, 3);
  expect(layout.headline.fontSize).toBeCloseTo(16.4, 1);
  expect(layout.title.fontSize).toBeCloseTo(19.7, 1);
});

test('a card that grows with its content shrinks nothing', () => {
  expect(cardLayout(large, {}, { headline: 3, title: 3 })).toMatchObject({
    isFitted: false,
    artworkScale: 1,
    headline: { fontSize: 17.5 },
  });
});
