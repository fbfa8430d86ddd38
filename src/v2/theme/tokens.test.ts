/*
 * Pins the layout numbers for sample windows, the reuse of token records and the scaling of sizes.
 * `tokensOf` repeats the steps of `useLayoutV2` without React, so the two must change together.
 */
import { pageMaxWidthFor, sideChromeWidthFor, sizeClassForWindow } from '@/theme/sizeClasses';
import { deviceBucket, getTokensV2, scaleTokenV2 } from './tokens';

function tokensOf(width: number, height: number, insets: number) {
  const sizeClass = sizeClassForWindow(width, height);
  const content = width - sideChromeWidthFor(sizeClass);
  const page = Math.min(content, pageMaxWidthFor(sizeClass, 'feed') ?? content);
  return getTokensV2(deviceBucket(content, height), sizeClass, { width: page, height }, insets);
}

// 421 × 700 and 421 × 701 stand on either side of the short-window limit: the first is compact
// with no feed card height, the second gets computed sizes.
test.each([
  [393, 852, 93, 78, 568, 568, 1],
  [393, 760, 93, 78, 540, 500, 1],
  [430, 932, 93, 78, 628, 628, 1.1],
  [384, 824, 54, 78, 554, 554, 0.97],
  [375, 667, 20, 68, 446, 0, 1],
  [421, 700, 60, 68, 446, 0, 1],
  [421, 701, 60, 78, 540, 500, 1.08],
  [600, 900, 72, 0, 589, 589, 1.04],
  [500, 650, 30, 0, 446, 0, 1],
  [820, 980, 44, 0, 540, 0, 1],
])('a window of %d × %d', (width, height, insets, tabbarH, cardMinHeight, feedCardHeight, feedCardScale) => {
  expect(tokensOf(width, height, insets)).toMatchObject({
    tabbarH,
    cardMinHeight,
    feedCardHeight,
    feedCardScale,
  });
});

// `toBe` checks identity, not equal values, because `themed` caches by the record itself.
test('the same window gives the same record', () => {
  expect(tokensOf(393, 852, 93)).toBe(tokensOf(393, 852, 93));
});

test('sizes drawn for large windows fit the bucket in half points', () => {
  expect(scaleTokenV2(30, 'fsPageTitle', 'compact')).toBe(26.5);
  expect(scaleTokenV2(30, 'fsPageTitle', 'standard')).toBe(30);
  expect(scaleTokenV2(20, 'cardMx', 'compact')).toBe(15);
});
