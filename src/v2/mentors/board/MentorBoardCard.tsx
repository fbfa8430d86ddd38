/*
 * Shows a board as a large card: a subtitle, an orbit of its mentors, figures if the card is tall
 * enough, and a bar that names the action. The card's size comes from a theme hook, and the map
 * takes the height that the other parts leave. That room is known only after layout, so it is
 * measured into state first and the orbit is drawn on the next render. The bar has no handler of
 * its own, since the whole card is one button.
 */
import { memo, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { Gradient } from '@/device/gradient/Gradient';
import { FittingText } from '@/device/text/FittingText';
import { PeopleIcon } from '@/theme/icons/LineIcons';
import { NavChevronIcon } from '@/theme/icons/ProfileIcons';
import { boardMembers } from '@/v2/catalogue/mentorLookups';
import type { BoardGroupModel } from '@/v2/catalogue/types';
import { CTA } from '@/v2/feed/cards/looks';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useMentorCardSizeV2, useV2Theme } from '@/v2/theme/useV2Theme';
import { BookIcon } from './BookIcon';
import { Orbit } from './Orbit';
import { MOST_NODES } from './orbitGeometry';

/** Lower cards have no room for the figures. */
const FIGURES_FROM = 500;

type Props = { group: BoardGroupModel; onPress: (group: BoardGroupModel) => void };

/** A board of advisers, as a map of its mentors. */
export const MentorBoardCard = memo(function MentorBoardCard({ group, onPress }: Props) {
  const styles = useStyles();
  const { palette, scheme } = useV2Theme();
  const { width, height, radius, pad } = useMentorCardSizeV2();
  // Zero until the first layout, which holds back `Orbit` until there is a real size to draw in.
  const [map, setMap] = useState({ width: 0, height: 0 });
  // Cut once for both uses, so the line of names below lists the same mentors that the orbit is
  // given.
  const members = boardMembers(group).slice(0, MOST_NODES);
  // Used in the bar and in the card's accessible name, so what is seen and what is read out agree.
  const action = group.done > 0 ? 'Resume path' : 'Explore path';
  // The card has only about half of `pad` at its sides, which leaves the map more width. With a
  // `pad` of 25, `side` is rounded to 13.
  const side = Math.round(pad / 2);
  // Gives the figures and the bar the rest of the padding back: 25 - 13 = 12, so they stand 25
  // from the edge in all. The row of names cancels this on its right with a margin of 13 - 25 =
  // -12 and so gets more room for text.
  const indent = { marginHorizontal: pad - side };

  return (
    <Pressable
      role="button"
      aria-label={`${action}: ${group.title}`}
      onPress={() => onPress(group)}
      style={({ pressed }) => [
        styles.card,
        {
          width,
          height,
          borderRadius: radius,
          paddingTop: pad - 10,
          paddingHorizontal: side,
          paddingBottom: pad,
        },
        pressed && styles.pressed,
      ]}
    >
      <Gradient colors={palette.boardCardBg} angle={180} style={StyleSheet.absoluteFill} />
      <Gradient
        colors={[`rgba(46,166,240,${scheme === 'dark' ? 0.2 : 0.1})`, 'rgba(46,166,240,0)']}
        locations={[0, 0.5]}
        style={StyleSheet.absoluteFill}
      />
      <FittingText numberOfLines={1} minimumFontScale={0.7} style={styles.sub}>
        {group.sub}
      </FittingText>
      <View
        style={styles.map}
        onLayout={({ nativeEvent: { layout } }) => {
          // Ignores changes below half a unit. From a width of 300, a layout of 300.3 keeps the
          // old size and one of 300.5 replaces it. Without the check each layout event would store
          // a new object and render the card again, even for an equal size.
          if (Math.abs(layout.width - map.width) >= 0.5 || Math.abs(layout.height - map.height) >= 0.5)
            setMap({ width: layout.width, height: layout.height });
        }}
      >
        {map.width > 0 && map.height > 0 && <Orbit title={group.title} members={members} {...map} />}
      </View>
      {height >= FIGURES_FROM && (
        <View style={[styles.figures, indent]}>
          {!!group.opened && (
            <View style={styles.figure}>
              <PeopleIcon size={17} color={palette.boardStatText} />
              <Text numberOfLines={1} style={styles.figureText}>
                <Text style={styles.bold}>{group.opened}</Text>
                {'  started this path'}
              </Text>
            </View>
          )}
          <View style={[styles.figure, { marginRight: side - pad }]}>
            <BookIcon color={palette.boardStatText} />
            <Text numberOfLines={2} style={styles.names}>
              {members.map(({ name }) => name).join(' · ')}
            </Text>
          </View>
        </View>
      )}
      <Gradient {...CTA} style={[styles.bar, indent]}>
        <Text style={styles.barText}>{action}</Text>
        <NavChevronIcon dir={1} size={18} color="#FFFFFF" />
      </Gradient>
    </Pressable>
  );
});

/**
 * `map` is the part that flexes, so when a low card leaves out the figures, their height goes to
 * the map. The `overflow` of the card clips both background gradients to its rounded corners, and
 * that of `bar` does the same for its own gradient.
 */
const useStyles = themed(({ palette }) => ({
  card: { borderWidth: 1, overflow: 'hidden', borderColor: palette.boardCardBorder },
  pressed: { opacity: 0.9 },
  sub: {
    marginBottom: 10,
    fontFamily: FONT_FAMILY_V2.semibold,
    fontSize: 15.5,
    lineHeight: 20,
    textAlign: 'center',
    color: palette.boardTitle,
  },
  map: { flex: 1 },
  figures: {
    gap: 8,
    marginTop: 10,
    paddingTop: 12,
    borderTopWidth: 1,
    borderTopColor: palette.boardCardBorder,
  },
  figure: { flexDirection: 'row', alignItems: 'center', gap: 9 },
  figureText: {
    flex: 1,
    fontFamily: FONT_FAMILY_V2.regular,
    fontSize: 13,
    color: palette.boardStatText,
  },
  bold: { fontFamily: FONT_FAMILY_V2.bold, color: palette.boardStatNames },
  names: {
    flex: 1,
    fontFamily: FONT_FAMILY_V2.regular,
    fontSize: 12.5,
    lineHeight: 17,
    color: palette.boardStatNames,
  },
  bar: {
    height: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    marginTop: 14,
    borderRadius: 28,
    overflow: 'hidden',
  },
  barText: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 16.5, color: '#FFFFFF' },
}));
