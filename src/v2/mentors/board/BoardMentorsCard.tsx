/*
 * Shows a board's mentors in a card that opens and closes on press. Closed, it has a few
 * overlapping faces and a line of names; open, it lists the members with a text for each that has
 * one. Both views draw their faces through the same `avatar` helper and differ only in size. The
 * expanded flag is local, so the card starts closed whenever it is mounted anew.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';

import { PeopleIcon } from '@/theme/icons/LineIcons';
import { ChevronDownIcon } from '@/theme/icons/ProfileIcons';
import { memberRing, type BoardMember } from '@/v2/catalogue/mentorLookups';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { memberNames, memberPitch } from './boardProgress';
import { MemberAvatar } from './MemberAvatar';

/**
 * Limits only the faces of the closed card. The open list and `memberNames` get all the members.
 */
const SHOWN = 4;
/**
 * Width of the coloured ring, taken off on both sides: an avatar of 60 has a face of 60 - 2 × 2.5
 * = 55, and one of 48 a face of 43.
 */
const RING = 2.5;

/**
 * A radius of half the size makes a circle. Ring and face both use it, so they stay round at
 * either size.
 */
const round = (size: number) => ({ width: size, height: size, borderRadius: size / 2 });

/**
 * `opened` is text ready for display, not a number. When it is empty, the line about members who
 * started the path is left out.
 */
type Props = { members: readonly BoardMember[]; opened: string };

/** Who a board's mentors are; a press tells what each is there for. */
export function BoardMentorsCard({ members, opened }: Props) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  const [isExpanded, setExpanded] = useState(false);
  // Comes in two parts so that the second can be set in a heavier font and still flow on in the
  // same line of text.
  const names = memberNames(members);

  // The ring is a coloured disc behind a smaller face, not a border. The face has a border of its
  // own in the card's background colour, which shows as a gap between ring and picture.
  const avatar = (member: BoardMember, size: number) => (
    <View style={[styles.ring, round(size), { backgroundColor: memberRing(member) }]}>
      <MemberAvatar member={member} style={[styles.face, round(size - 2 * RING)]} />
    </View>
  );

  // The whole card is the button, so a press on the list or on the bottom line toggles it as well.
  return (
    <Pressable
      role="button"
      aria-expanded={isExpanded}
      onPress={() => setExpanded(!isExpanded)}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <View style={styles.head}>
        <Text style={styles.title}>Learn from world-class mentors</Text>
        <View style={isExpanded && styles.turned}>
          <ChevronDownIcon size={20} color={palette.bdMentorsChev} />
        </View>
      </View>
      {isExpanded ? (
        <View style={styles.list}>
          {members.map((member, place) => {
            // The author id chooses the source, and neither source backs up the other: a member
            // with an id but an empty `learnFrom` shows the name alone, even if there is a pitch.
            const text = member.realAuthorId ? member.learnFrom : memberPitch(member);
            return (
              <View
                key={member.realAuthorId || member.name}
                style={[styles.row, place > 0 && styles.divided]}
              >
                {avatar(member, 48)}
                <View style={styles.texts}>
                  <Text style={styles.name}>{member.name}</Text>
                  {!!text && <Text style={styles.why}>{text}</Text>}
                </View>
              </View>
            );
          })}
        </View>
      ) : (
        <>
          <View style={styles.avatars}>
            {members.slice(0, SHOWN).map((member, place) => (
              <View key={member.realAuthorId || member.name} style={place > 0 && styles.overlapping}>
                {avatar(member, 60)}
              </View>
            ))}
          </View>
          <Text style={styles.names}>
            {names.first}
            <Text style={styles.others}>{names.others}</Text>
          </Text>
        </>
      )}
      {!!opened && (
        <View style={styles.social}>
          <PeopleIcon size={18} color={palette.bdMentorsSocial} />
          <Text style={styles.socialText}>
            <Text style={styles.socialBold}>{opened}</Text>
            {' members started this path'}
          </Text>
        </View>
      )}
    </Pressable>
  );
}

/**
 * With an `overlapping` margin of -14, four faces of 60 take 60 + 3 × 46 = 198. The border of
 * `face` must keep the same colour as the card's background, or the gap inside the ring becomes a
 * visible line.
 */
const useStyles = themed(({ palette }) => ({
  card: {
    marginTop: 22,
    padding: 18,
    borderWidth: 1,
    borderRadius: 22,
    borderColor: palette.bdMentorsBorder,
    backgroundColor: palette.bdMentorsBg,
  },
  pressed: { opacity: 0.85 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  title: { flex: 1, fontFamily: FONT_FAMILY_V2.bold, fontSize: 16, color: palette.bdMentorsH },
  turned: { transform: [{ rotate: '180deg' }] },
  avatars: { flexDirection: 'row', marginTop: 16 },
  overlapping: { marginLeft: -14 },
  ring: { alignItems: 'center', justifyContent: 'center' },
  face: { borderWidth: 2, borderColor: palette.bdMentorsBg },
  names: {
    marginTop: 12,
    fontFamily: FONT_FAMILY_V2.regular,
    fontSize: 13.5,
    lineHeight: 20,
    color: palette.bdMentorsNames,
  },
  others: { fontFamily: FONT_FAMILY_V2.semibold, color: palette.bdNamesX },
  list: { marginTop: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 13, paddingVertical: 13 },
  divided: { borderTopWidth: 1, borderTopColor: palette.bdMrowBorder },
  texts: { flex: 1, gap: 3 },
  name: { fontFamily: FONT_FAMILY_V2.bold, fontSize: 15, color: palette.bdMrowN },
  why: { fontFamily: FONT_FAMILY_V2.regular, fontSize: 13.5, lineHeight: 19, color: palette.bdMrowWhy },
  social: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 14 },
  socialText: {
    flexShrink: 1,
    fontFamily: FONT_FAMILY_V2.regular,
    fontSize: 13.5,
    color: palette.bdMentorsSocial,
  },
  socialBold: { fontFamily: FONT_FAMILY_V2.bold, color: palette.bdMentorsSocialBold },
}));
