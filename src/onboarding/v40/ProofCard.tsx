/*
 * Renders the card of a proof slide: shares as a bar or a donut, or a list of reviews. `ProofCard`
 * picks the layout by `slide.type` and spreads the slide into that component's props. Both chart
 * layouts share the header and the headline and list their segments below the drawing, so a number
 * stays readable where the drawing leaves it out. Sizes depend on the screen and are worked out
 * once, when the module loads.
 */
import { StyleSheet, Text, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';

import { FilledText } from '@/device/text/FilledText';
import { IS_SHORT_SCREEN } from '@/onboarding/kit/OnboardingKit';
import { COLORS } from '@/theme/colors';
import { RADIUS, SCREEN_WIDTH } from '@/theme/layout';
import { font } from '@/theme/text';
import { DonutChart } from './DonutChart';
import type { ProofSlide } from './proofSlides';
import { ReviewCard } from './ReviewCard';

type Slide<Type> = Extract<ProofSlide, { type: Type }>;
/**
 * Selects slides by their having `segments`, not by type name, so another charted slide would be
 * included without a change here. `ProofCard` would still need a branch for it.
 */
type Charted = Extract<ProofSlide, { segments: unknown }>;

const CardHeader = () => (
  <View style={styles.header}>
    <View style={styles.badge}>
      <Svg width={16} height={16} viewBox="0 0 16 16" fill="none" stroke={COLORS.white} strokeWidth={1.6}>
        <Circle cx={8} cy={5.2} r={2.7} />
        <Path d="M2.8 14c.4-2.7 2.5-4.3 5.2-4.3s4.8 1.6 5.2 4.3" strokeLinecap="round" />
      </Svg>
    </View>
    <Text style={styles.caption}>MEMBER PROFILE</Text>
  </View>
);

/**
 * The figure keeps to one line: a text that is too long is cut, not wrapped.
 */
const Headline = ({ highlightedStat, highlightedLabel }: Charted) => (
  <View style={styles.headline}>
    <Text numberOfLines={1} style={styles.stat}>
      {highlightedStat}
    </Text>
    <FilledText style={styles.label}>{highlightedLabel}</FilledText>
  </View>
);

/**
 * Segment widths come from `flexGrow`: shares of 60, 30 and 10 stand 6 : 3 : 1 once the gaps are
 * taken off. A share under 10 gets no figure in the bar, so 8 leaves its segment blank and shows
 * as 8% only in the row beneath. The bar is hidden from screen readers because the rows carry the
 * same values. Labels are the keys and must differ within a slide.
 */
const BarSlide = (slide: Charted) => (
  <>
    <CardHeader />
    <Headline {...slide} />
    <View aria-hidden style={styles.bar}>
      {slide.segments.map(({ label, value, color }) => (
        <View key={label} style={[styles.segment, { flexGrow: value, backgroundColor: color }]}>
          {value >= 10 && <Text style={styles.segmentText}>{`${value}%`}</Text>}
        </View>
      ))}
    </View>
    {slide.segments.map(({ label, value, color }) => (
      <View key={label} style={styles.row}>
        <View style={[styles.dot, { backgroundColor: color }]} />
        <Text style={styles.share}>{`${value}%`}</Text>
        <FilledText style={styles.rowText}>{label}</FilledText>
      </View>
    ))}
  </>
);

/**
 * The headline and the donut share one container so that `beside` can set them next to each other
 * or stack them. The chart is hidden from screen readers, and the pills give each percentage as
 * text, including one the donut omits.
 */
const DonutSlide = (slide: Charted) => (
  <>
    <CardHeader />
    <View style={styles.beside}>
      <Headline {...slide} />
      <DonutChart segments={slide.segments} />
    </View>
    {slide.segments.map(({ label, value, color }) => (
      <View key={label} style={styles.row}>
        <View style={[styles.pill, { backgroundColor: color }]}>
          <Text style={styles.pillText}>{`${value}%`}</Text>
        </View>
        <FilledText style={styles.rowText}>{label}</FilledText>
      </View>
    ))}
  </>
);

/**
 * The review text doubles as its key, so the same review must not appear twice in a slide.
 */
const ReviewsSlide = ({ reviews, trustedLabel }: Slide<'reviews'>) => (
  <>
    {reviews.map((body) => (
      <ReviewCard key={body} body={body} />
    ))}
    <Text style={styles.trusted}>{trustedLabel}</Text>
  </>
);

/** What a slide shows under its sentence. */
export const ProofCard = ({ slide }: { slide: ProofSlide }) => (
  <View style={styles.card}>
    {slide.type === 'bar' && <BarSlide {...slide} />}
    {slide.type === 'donut' && <DonutSlide {...slide} />}
    {slide.type === 'reviews' && <ReviewsSlide {...slide} />}
  </View>
);

/** On a narrow phone the figure still stands whole beside the chart, on a very narrow one above it. */
const FIGURE_SIZE = SCREEN_WIDTH < 380 ? 38 : IS_SHORT_SCREEN ? 46 : 52;
/**
 * A width of 360 gives the figure size 38 beside the chart; 340 keeps 38 but puts the chart
 * beneath the figure.
 */
const isVeryNarrow = SCREEN_WIDTH < 350;

/**
 * FIGURE_SIZE and `isVeryNarrow` have to stand above this call, which reads them at once. The
 * components may come earlier because they read `styles` only when they render. In `segment`,
 * `flexBasis: 0` and `minWidth: 0` keep the text inside from widening a segment beyond its share.
 */
const styles = StyleSheet.create({
  card: { gap: 12, padding: 18, borderRadius: RADIUS.veryBig, backgroundColor: COLORS.blueGrey4 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  badge: {
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.default,
    backgroundColor: COLORS.blues.medium,
  },
  caption: { ...font.smallBold, color: COLORS.greys.dark },
  headline: { flex: 1, alignSelf: 'stretch', justifyContent: 'center' },
  stat: {
    ...font.h0,
    fontSize: FIGURE_SIZE,
    lineHeight: FIGURE_SIZE + 10,
    letterSpacing: -1.5,
    color: COLORS.white,
  },
  label: { ...font.h4Bold, lineHeight: 22, color: COLORS.white },
  beside: { flexDirection: isVeryNarrow ? 'column' : 'row', alignItems: 'center', gap: 12 },
  bar: { flexDirection: 'row', gap: 4, marginTop: 4, marginBottom: 2 },
  segment: {
    flexBasis: 0,
    minWidth: 0,
    height: IS_SHORT_SCREEN ? 36 : 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.default,
  },
  segmentText: { ...font.smallBoldAlternative, color: COLORS.blues.veryDark },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  dot: { width: 10, height: 10, borderRadius: 5 },
  share: { ...font.paragraphBoldAlternative, width: 38, color: COLORS.white },
  rowText: { ...font.paragraphAlternative, flex: 1, color: COLORS.greys.light },
  pill: { width: 48, paddingVertical: 3, alignItems: 'center', borderRadius: 12 },
  pillText: { ...font.smallBoldAlternative, color: COLORS.blues.veryDark },
  trusted: { ...font.h4Bold, marginVertical: 4, textAlign: 'center', color: COLORS.blues.primary2 },
});
