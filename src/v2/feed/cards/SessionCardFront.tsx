/*
 * Draws the front of a session card, from the kicker down to the poll and comment counters. The
 * sizes come from `cardLayout`, which needs to know how many lines the headline and the title
 * take. A fitted card therefore draws both texts a second time, unseen, until they are counted;
 * each count goes into state and the card is laid out again. The card keeps nothing else: presses
 * go to the parent, which also passes the saved state and the counts of closings.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';

import { Gradient } from '@/device/gradient/Gradient';
import { BalancedText } from '@/device/text/BalancedText';
import { BarsIcon, ChatIcon, PeopleIcon } from '@/theme/icons/LineIcons';
import { SessionCardThumb, THUMB_SIZE } from '@/v2/components/SessionCardThumb';
import { fmtK } from '@/v2/lib/fmtK';
import type { SessionCardModel } from '@/v2/lib/sessionCards';
import { COLORS_V2, FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { usePageWidthV2, useV2Theme } from '@/v2/theme/useV2Theme';
import { CardCounter } from './CardCounter';
import { cardLayout, fullTextSizes } from './cardLayout';
import { LineCounter } from './LineCounter';
import { cardGradient, kickerColor } from './looks';
import { SaveButton } from './SaveButton';
import { SplitButton } from './SplitButton';
import { useCardRoom } from './useCardRoom';

/** How many lines a text takes; counted anew when the text or the page's width changes. */
function useLines(text: string, pageWidth: number) {
  // Two lines are assumed until the first count arrives. After a change of text or width, the
  // former count serves until the new one is there, so the layout has a number at each drawing.
  const [{ of, lines }, setCounted] = useState({ of: '', lines: 2 });
  // The key under which a count is stored. Whatever else comes to influence the line breaks has to
  // be part of it, or an outdated count passes as current.
  const asked = `${pageWidth} ${text}`;
  return {
    lines,
    isCounted: of === asked,
    // The key is the one of the drawing that asked. A late count for a former text is stored under
    // that text's key, so `isCounted` stays false and the counting goes on.
    setLines: (count: number) => setCounted({ of: asked, lines: count }),
  };
}

type Props = {
  card: SessionCardModel;
  /**
   * Without it no text is drawn, but the row keeps its height of at least 17, since the save
   * button beside it is placed absolutely and adds none.
   */
  kicker?: string;
  members: string;
  /** Absent while nobody knows. */
  comments?: number;
  /**
   * Chooses the icon only; `onPressSave` has to bring about the change.
   */
  isSaved: boolean;
  /**
   * The card's given height. In a fitted layout it is also the upper limit; left out, the card has
   * no maximum and may grow.
   */
  height?: number;
  /**
   * Matters to `cardLayout` alone, which gets it together with the height.
   */
  hugContent?: boolean;
  /** How often the poll and the comments were closed: each time their counter beats once. */
  pollClosings: number;
  commentClosings: number;
  onPressSave: () => void;
  onPressRead: () => void;
  onPressPlay: () => void;
  onPressPoll: () => void;
  onPressComments: () => void;
};

export function SessionCardFront({
  card,
  kicker,
  members,
  comments,
  isSaved,
  height,
  hugContent,
  pollClosings,
  commentClosings,
  onPressSave,
  onPressRead,
  onPressPlay,
  onPressPoll,
  onPressComments,
}: Props) {
  const styles = useStyles();
  const { palette, scheme, tokens } = useV2Theme();
  const pageWidth = usePageWidthV2();
  const headline = useLines(card.headline, pageWidth);
  const title = useLines(card.title, pageWidth);
  const { room } = useCardRoom();
  // Feeding the counts back closes the circle: the first drawing uses the assumed lines, the next
  // one the counted ones.
  const lines = { headline: headline.lines, title: title.lines };
  const layout = cardLayout(tokens, { height, hugContent, room }, lines);
  // The unseen texts are measured in these sizes, not in those `cardLayout` picked. Otherwise a
  // count could change the very size it was taken at, and the layout might never settle.
  const full = fullTextSizes(tokens);
  // What the artwork loses by its scale. At 0.75 it is a quarter of `THUMB_SIZE`: the negative
  // margin draws the texts below up by that quarter, and the shift moves the artwork right by an
  // eighth. At 1 both are zero.
  const space = THUMB_SIZE * (1 - layout.artworkScale);
  // Without options an empty view takes the counter's place. The row spreads its children with
  // `space-between`, so a lone comment counter would slip to the left.
  const hasPoll = card.poll.opts.length > 0;

  return (
    <Gradient
      {...cardGradient(card.color, scheme)}
      // With large texts a card of the feed grows; one that was given its height can't.
      style={[styles.front, layout.isFitted ? { minHeight: layout.height, maxHeight: height } : styles.free]}
    >
      {layout.isFitted && (
        <View aria-hidden style={styles.counted}>
          {!headline.isCounted && (
            <LineCounter
              text={card.headline}
              style={[styles.headline, full.headline]}
              onCount={headline.setLines}
            />
          )}
          {!title.isCounted && (
            <LineCounter text={card.title} style={[styles.title, full.title]} onCount={title.setLines} />
          )}
        </View>
      )}
      <View style={styles.top}>
        {kicker && <Text style={[styles.kicker, { color: kickerColor(card.color, scheme) }]}>{kicker}</Text>}
        <View style={styles.save}>
          <SaveButton isSaved={isSaved} color={palette.cardBookmark} onPress={onPressSave} />
        </View>
      </View>
      <BalancedText
        numberOfLines={3}
        allowFontScaling={!layout.isFitted}
        style={[styles.headline, styles.headlinePlace, layout.headline]}
      >
        {card.headline}
      </BalancedText>
      <View style={styles.spacer} />
      <View style={[styles.artwork, { marginBottom: -space, transform: [{ translateX: space / 2 }] }]}>
        <SessionCardThumb color={card.color} scale={layout.artworkScale} imageUrls={card.imageUrls} />
      </View>
      <View style={styles.spacer} />
      <BalancedText
        role="heading"
        aria-level={2}
        numberOfLines={3}
        allowFontScaling={!layout.isFitted}
        style={[styles.title, styles.titlePlace, layout.title]}
      >
        {card.title}
      </BalancedText>
      <View style={styles.members}>
        <PeopleIcon size={17} color={palette.cardMembers} />
        <Text numberOfLines={1} style={styles.membersText}>
          {members}
        </Text>
      </View>
      <View style={styles.spacer} />
      <SplitButton onPressRead={onPressRead} onPressPlay={onPressPlay} />
      <View style={styles.spacer} />
      <View style={styles.counters}>
        {hasPoll ? (
          <CardCounter
            label={`${fmtK(card.poll.total)} poll answers`}
            count={card.poll.total}
            closings={pollClosings}
            onPress={onPressPoll}
          >
            <BarsIcon size={22} color={COLORS_V2.blue} />
          </CardCounter>
        ) : (
          <View />
        )}
        <CardCounter
          label={
            comments === undefined
              ? 'Comments'
              : `${fmtK(comments)} ${comments === 1 ? 'comment' : 'comments'}`
          }
          count={comments}
          closings={commentClosings}
          onPress={onPressComments}
        >
          <ChatIcon size={21} color={palette.cardStat} />
        </CardCounter>
      </View>
    </Gradient>
  );
}

/**
 * The four spacers share spare height evenly and shrink to nothing when there is none. `counted`
 * is inset by the card's padding, so its texts break at the same width as the visible ones, and
 * being absolute it takes no room. A change of `cardPad` in one place must reach the other.
 */
const useStyles = themed(({ palette, tokens }) => ({
  front: {
    flexGrow: 1,
    padding: tokens.cardPad,
    paddingBottom: tokens.cardPad - 2,
    borderRadius: tokens.cardRadius,
    overflow: 'hidden',
  },
  free: { minHeight: tokens.cardMinHeight },
  counted: {
    position: 'absolute',
    left: tokens.cardPad,
    right: tokens.cardPad,
    opacity: 0,
    pointerEvents: 'none',
  },
  // The bookmark's touch area reaches over the headline, so this row lies on top of it.
  top: { zIndex: 1, minHeight: 17, justifyContent: 'center' },
  kicker: {
    paddingHorizontal: 30,
    fontFamily: FONT_FAMILY_V2.semibold,
    fontSize: 12,
    lineHeight: 17,
    letterSpacing: 1.2,
    textAlign: 'center',
  },
  save: { position: 'absolute', right: 0 },
  headline: { fontFamily: FONT_FAMILY_V2.medium, textAlign: 'center', color: palette.cardHeadline },
  headlinePlace: { marginTop: tokens.cardHeadlineMarginTop },
  spacer: { flexGrow: 1 },
  artwork: { alignSelf: 'center', marginTop: tokens.cardThumbMarginTop },
  title: { fontFamily: FONT_FAMILY_V2.bold, textAlign: 'center', color: palette.cardTitle },
  titlePlace: { marginTop: tokens.cardTitleMarginTop },
  members: {
    minHeight: 20,
    marginTop: tokens.cardMembersMarginTop,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 7,
  },
  membersText: {
    flexShrink: 1,
    fontFamily: FONT_FAMILY_V2.regular,
    fontSize: 13.5,
    color: palette.cardMembers,
  },
  counters: {
    minHeight: 24,
    marginTop: tokens.cardStatsMarginTop,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
}));
