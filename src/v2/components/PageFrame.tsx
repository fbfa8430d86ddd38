import { useState, type ReactNode } from 'react';
import {
  ScrollView,
  View,
  type ScrollViewProps,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { BalancedText } from '@/device/text/BalancedText';
import type { PageKind } from '@/theme/sizeClasses';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { BackButton } from './BackButton';
import { TOP_BAR_HEIGHT, TopBar } from './TopBar';

/** Pages inside a tab end above the tab bar and, while something plays, the mini player on top of it. */
export const TAB_PAGE_END = 178;

/**
 * For scroll areas inside a tab: when something gets the focus, the browser scrolls it into view above these bars, not
 * behind them.
 */
export const aboveTabs = { scrollPaddingBottom: `min(${TAB_PAGE_END}px, 30vh)` } as object as ViewStyle;

/** The same at the top, for a bar that floats over the page. */
const belowBar = (height: number) => ({ scrollPaddingTop: height }) as object as ViewStyle;

/** From here on an appearing bar has a ground and a title. */
const SCROLLED_FROM = 40;

export type PageScroll = Pick<
  ScrollViewProps,
  | 'style'
  | 'contentContainerStyle'
  | 'keyboardShouldPersistTaps'
  | 'showsVerticalScrollIndicator'
  | 'onScroll'
  | 'scrollEventThrottle'
>;

type Props = {
  title: string;
  onBack: () => void;
  /** At the right of the bar, opposite the way back. */
  action?: ReactNode;
  /**
   * `above`: the page scrolls under it and is cut there. `over`: it floats on glass. `appearing`: the same, but
   * at the top of the page only the way back is there. `inside`: way back and a large title lead the page and
   * scroll away with it.
   */
  bar?: 'above' | 'over' | 'appearing' | 'inside';
  /** The free space at both sides of the bar, where a page has its own. */
  barSide?: number;
  /** For a page that is narrower than what it stands in. */
  kind?: PageKind;
  /** The free space after the end; without one, what the system keeps at the bottom and a little more. */
  end?: number;
  contentStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  /**
   * What the page shows, in a scroll area of the frame. A page with a list or with fields gives a function
   * instead, and spreads what it gets over its own: `{(scroll, head) => <FlatList {...scroll} … />}`. `head`
   * is what a bar `inside` the page begins with.
   */
  children: ReactNode | ((scroll: PageScroll, head: ReactNode) => ReactNode);
};

/** Every page of the redesigned interface with a way back: ground, bar, safe areas, width and scrolling. */
export function PageFrame({
  title,
  onBack,
  action,
  bar = 'above',
  barSide,
  kind,
  end,
  children,
  ...look
}: Props) {
  const styles = useStyles();
  const { pageMaxWidth } = useV2Theme();
  const { top, bottom } = useSafeAreaInsets();
  const [isScrolled, setIsScrolled] = useState(false);

  const head = bar === 'inside' && (
    <>
      <BackButton onPress={onBack} />
      <BalancedText role="heading" aria-level={1} style={[styles.largeTitle, look.titleStyle]}>
        {title}
      </BalancedText>
    </>
  );
  const start = {
    above: 8,
    over: top + TOP_BAR_HEIGHT + 8,
    appearing: top + TOP_BAR_HEIGHT + 8,
    inside: top + 14,
  };
  const isBeneath = bar === 'over' || bar === 'appearing';
  const scroll: PageScroll = {
    style: [styles.scroll, !!end && aboveTabs, isBeneath && belowBar(start[bar])],
    contentContainerStyle: [
      { paddingTop: start[bar], paddingBottom: end ?? bottom + 40 },
      bar === 'inside' && styles.inset,
      look.contentStyle,
    ],
    keyboardShouldPersistTaps: 'handled',
    showsVerticalScrollIndicator: false,
    ...(bar === 'appearing' && {
      onScroll: ({ nativeEvent }) => setIsScrolled(nativeEvent.contentOffset.y > SCROLLED_FROM),
      scrollEventThrottle: 16,
    }),
  };
  const page =
    typeof children === 'function' ? (
      children(scroll, head)
    ) : (
      <ScrollView {...scroll}>
        {head}
        {children}
      </ScrollView>
    );

  return (
    <View style={styles.ground}>
      <View style={[styles.page, { maxWidth: kind && pageMaxWidth(kind) }]}>
        {bar !== 'inside' && (
          <TopBar
            title={title}
            onBack={onBack}
            action={action}
            side={barSide}
            ground={bar === 'above' ? 'page' : bar === 'over' || isScrolled ? 'glass' : 'none'}
            style={bar !== 'above' && styles.floating}
          />
        )}
        {page}
      </View>
    </View>
  );
}

const useStyles = themed(({ palette, tokens }) => ({
  ground: { flex: 1, backgroundColor: palette.profileBg },
  page: { flex: 1, width: '100%', alignSelf: 'center' },
  scroll: { flex: 1 },
  inset: { paddingHorizontal: tokens.cardMx },
  floating: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 },
  largeTitle: {
    marginTop: 18,
    fontFamily: FONT_FAMILY_V2.bold,
    fontSize: 30,
    lineHeight: 36,
    color: palette.profileTopTitle,
  },
}));
