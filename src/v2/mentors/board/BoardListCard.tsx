/*
 * Shows one board as a pressable card: overlapping pictures of its first mentors, then title,
 * description and a line of figures. The pictures come from `boardMembers`, while the number in
 * the last circle is worked out from `group.total`. On press the card hands back its own group, so
 * one handler can serve a whole list.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { Gradient } from '@/device/gradient/Gradient';
import { boardMembers } from '@/v2/catalogue/mentorLookups';
import type { BoardGroupModel } from '@/v2/catalogue/types';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { MemberAvatar } from './MemberAvatar';

/**
 * With a total of 7, up to four pictures are followed by `+3`. With a total of 4 or less the extra
 * circle is left out.
 */
const SHOWN = 4;

type Props = { group: BoardGroupModel; onPress: (group: BoardGroupModel) => void };

/**
 * `memo` compares props by reference, so a render is skipped only while `group` and `onPress` both
 * keep their identity. A new arrow function from the parent at each render would undo it.
 */
export const BoardListCard = memo(function BoardListCard({ group, onPress }: Props) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  // The length of this list is the course count in the last line. The mentor count beside it is
  // `group.total`, so each number has its own source.
  const members = boardMembers(group);
  return (
    <Pressable
      role="button"
      onPress={() => onPress(group)}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <Gradient colors={palette.bdsCardBg} angle={180} style={StyleSheet.absoluteFill} />
      <View style={styles.avatars}>
        {members.slice(0, SHOWN).map((member, place) => (
          <MemberAvatar
            key={member.realAuthorId || member.name}
            member={member}
            style={[styles.avatar, place > 0 && styles.overlapping]}
          />
        ))}
        {group.total > SHOWN && (
          <View style={[styles.avatar, styles.overlapping, styles.more]}>
            <Text style={styles.moreText}>{`+${group.total - SHOWN}`}</Text>
          </View>
        )}
      </View>
      <Text style={styles.title}>{group.title}</Text>
      <Text style={styles.description}>{group.desc}</Text>
      <Text style={styles.meta}>{`${members.length} course path · ${group.total} mentors`}</Text>
    </Pressable>
  );
});

/**
 * Circles after the first are pulled back by 14, so each adds 30 to the row: five of them take 44
 * + 4 × 30 = 164. The card's `overflow` clips the gradient, which fills it, to the rounded
 * corners.
 */
const useStyles = themed(({ palette, scheme }) => ({
  card: {
    padding: 20,
    borderWidth: 1,
    borderRadius: 24,
    overflow: 'hidden',
    borderColor: palette.bdsCardBorder,
  },
  pressed: { opacity: 0.8 },
  avatars: { flexDirection: 'row', marginBottom: 16 },
  avatar: {
    width: 44,
    height: 44,
    borderWidth: 2,
    borderRadius: 22,
    borderColor: scheme === 'dark' ? '#13243A' : '#FFFFFF',
  },
  overlapping: { marginLeft: -14 },
  more: { alignItems: 'center', justifyContent: 'center', backgroundColor: palette.seeAllMoreBg },
  moreText: { fontFamily: FONT_FAMILY_V2.semibold, fontSize: 13, color: palette.seeAllMoreText },
  title: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 21, lineHeight: 26, color: palette.bdsCardT },
  description: {
    marginTop: 8,
    fontFamily: FONT_FAMILY_V2.regular,
    fontSize: 14.5,
    lineHeight: 21,
    color: palette.bdsCardD,
  },
  meta: { marginTop: 14, fontFamily: FONT_FAMILY_V2.medium, fontSize: 13, color: palette.bdsCardM },
}));
