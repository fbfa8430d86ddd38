/*
 * Shows a session's takeaways as a numbered list that scrolls between a heading and a play button.
 * Each scroll event is checked for the end of the list, and the first one that reaches it is
 * reported through `onReadToEnd`. Back and play go straight to the parent. Like the one on the
 * front, the play button takes on the props from `DismissContext`.
 */
import { use, useRef } from 'react';
import {
  Pressable,
  ScrollView,
  Text,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';

import { FadeMask } from '@/device/fadeMask/FadeMask';
import { Gradient } from '@/device/gradient/Gradient';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { pillarColors } from '@/v2/theme/pillarColors';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { CardFace } from './CardFace';
import { DismissContext } from './DismissContext';
import { FaceBackButton } from './FaceBackButton';
import { CTA, faceBackground, kickerColor } from './looks';

/** So near its end a list counts as read. */
const END_SLACK = 24;

type Props = {
  /**
   * Handed on to `CardFace`; the list stays mounted either way, and with it the memory of having
   * been read.
   */
  visible: boolean;
  title: string;
  /**
   * In reading order: the badge shows the index plus one. The index is also the key, which suits
   * rows that hold no state.
   */
  takes: string[];
  color: string;
  onBack: () => void;
  onPressPlay: () => void;
  /** The list was scrolled to its end, told once. */
  onReadToEnd?: () => void;
};

export function TakeawaysFace({ visible, title, takes, color, onBack, onPressPlay, onReadToEnd }: Props) {
  const styles = useStyles();
  const { scheme } = useV2Theme();
  // `c` has to be a hex colour of six digits, because the badge appends `29` to it as its alpha,
  // about 16 percent. The number takes `c` on dark and `cd` otherwise.
  const { c, cd } = pillarColors(color);
  // A ref, as nothing drawn depends on it. It lasts while the face is mounted, so a face mounted
  // anew can report again.
  const isRead = useRef(false);

  function scrolled({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const { contentOffset, layoutMeasurement, contentSize } = nativeEvent;
    // The lower edge of the visible part against the whole height: with 800 of content in a window
    // of 400, an offset of 376 is enough. The slack also absorbs fractions of a pixel.
    const isAtEnd = contentOffset.y + layoutMeasurement.height >= contentSize.height - END_SLACK;
    // Without a handler nothing is marked as read, so one that is passed later can still be told.
    if (!isAtEnd || isRead.current || !onReadToEnd) return;
    // Marked before the call, so that further scroll events near the end don't report again.
    isRead.current = true;
    onReadToEnd();
  }

  return (
    <CardFace visible={visible} style={[styles.face, { backgroundColor: faceBackground(color, scheme) }]}>
      <FaceBackButton onPress={onBack} />
      <View style={styles.heading}>
        <Text role="heading" aria-level={2} style={styles.title}>
          Key Takeaways
        </Text>
        <Text numberOfLines={1} style={[styles.from, { color: kickerColor(color, scheme) }]}>
          {`from ${title}`}
        </Text>
      </View>
      <FadeMask top={12} bottom={22} style={styles.list}>
        <ScrollView
          nestedScrollEnabled
          // With the focus on it, the list can be scrolled by the keyboard.
          tabIndex={0}
          showsVerticalScrollIndicator={false}
          scrollEventThrottle={32}
          onScroll={scrolled}
          contentContainerStyle={styles.takes}
        >
          {takes.map((text, index) => (
            <View key={index} style={[styles.row, index > 0 && styles.separated]}>
              <View style={[styles.badge, { backgroundColor: `${c}29` }]}>
                <Text style={[styles.number, { color: scheme === 'dark' ? c : cd }]}>{index + 1}</Text>
              </View>
              <Text style={styles.text}>{text}</Text>
            </View>
          ))}
        </ScrollView>
      </FadeMask>
      <Pressable role="button" {...use(DismissContext)} onPress={onPressPlay} style={styles.play}>
        <Gradient {...CTA} style={styles.playFill}>
          <Text style={styles.playText}>Play now</Text>
        </Gradient>
      </Pressable>
    </CardFace>
  );
}

/**
 * The list's `flex: 1` takes the height that heading and button leave, which keeps the button in
 * view however many takeaways there are. The button's radius is half its height of 52; change both
 * together.
 */
const useStyles = themed(({ palette }) => ({
  face: { paddingTop: 20, paddingHorizontal: 22, paddingBottom: 18 },
  heading: { minHeight: 34, paddingHorizontal: 46, alignItems: 'center', justifyContent: 'center' },
  title: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 17, color: palette.faceTitle },
  from: { marginTop: 3, fontFamily: FONT_FAMILY_V2.medium, fontSize: 12.5 },
  list: { flex: 1, marginTop: 8 },
  takes: { paddingVertical: 6 },
  row: { flexDirection: 'row', gap: 13, paddingVertical: 13 },
  separated: { borderTopWidth: 1, borderTopColor: palette.faceTkBorder },
  badge: { width: 26, height: 26, borderRadius: 9, alignItems: 'center', justifyContent: 'center' },
  number: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 13 },
  text: {
    flex: 1,
    paddingTop: 3,
    fontFamily: FONT_FAMILY_V2.regular,
    fontSize: 15,
    lineHeight: 20,
    color: palette.faceTkText,
  },
  play: { height: 52, marginTop: 12, borderRadius: 26, overflow: 'hidden' },
  playFill: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  playText: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 17, color: '#FFFFFF' },
}));
