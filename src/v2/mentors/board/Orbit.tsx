/*
 * Draws a board as a dashed circle with the title on a round hub in its middle and the members
 * standing on the line. computeGeom turns the number of members and the size of the map into
 * coordinates, and labelSize finds one text size that suits all the labels. The result is a
 * fragment of absolutely placed pieces, so the view around it must itself be width by height for
 * the numbers to match. Later siblings lie on top: first the circle, then the hub, then the
 * members.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';

import { Gradient } from '@/device/gradient/Gradient';
import { FittingText } from '@/device/text/FittingText';
import { memberOutcome, memberRing, type BoardMember } from '@/v2/catalogue/mentorLookups';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { labelSize } from './labelSize';
import { MemberAvatar } from './MemberAvatar';
import { computeGeom, hubTitleSize } from './orbitGeometry';

/** The ring of a node around its picture. */
const RING = 3;

type Props = { title: string; members: readonly BoardMember[]; width: number; height: number };

/** A board's mentors around its name, each with what they are there for. */
export function Orbit({ title, members, width, height }: Props) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  // For one to five members, nodes has one entry per member in the same order, so the index pairs
  // them below. An empty board gets the geometry for three, of which the circle and the hub are
  // drawn. Three members in a map of 300 by 300 give cx 150, cy 117, R 109.7 and nodeSize 60; cy
  // is above 150 because the lowest label needs room.
  const { cx, cy, R, hubR, nodeSize, labelW, labelH, labelFont, nodes } = computeGeom(
    members.length,
    width,
    height,
  );
  // leastScale is a prop of the text and not a style, so it is taken out before the rest is spread
  // into the style. It is relative to the size already chosen: the text may shrink to 0.75 of
  // labelFont in all, whether labelSize has used up part of that or not.
  const { leastScale, ...labelStyle } = labelSize(members.map(memberOutcome), labelW, labelFont);
  // The ring takes its width from both sides: a node of 60 leaves a picture of 54, and the node's
  // background shows around it.
  const inner = nodeSize - 2 * RING;
  return (
    <>
      <Svg width={width} height={height} style={StyleSheet.absoluteFill}>
        <Circle
          cx={cx}
          cy={cy}
          r={R}
          fill="none"
          stroke={palette.boardOrbitStroke}
          strokeWidth={1.3}
          strokeDasharray="1.5 7"
          strokeLinecap="round"
        />
      </Svg>
      <View
        style={[
          styles.hub,
          { left: cx - hubR, top: cy - hubR, width: 2 * hubR, height: 2 * hubR, borderRadius: hubR },
        ]}
      >
        <Gradient colors={['#2EA6F0', '#8B6CF0', '#E58AC0']} style={StyleSheet.absoluteFill} />
        <View style={[styles.hubFace, { borderRadius: hubR }]} />
        <View style={[styles.hubTint, { borderRadius: hubR }]} />
        <FittingText
          allowFontScaling={false}
          numberOfLines={3}
          minimumFontScale={0.6}
          style={[
            styles.hubText,
            hubTitleSize(title, hubR),
            { width: 2 * hubR * 0.84, maxHeight: 2 * hubR * 0.78 },
          ]}
        >
          {title}
        </FittingText>
      </View>
      {members.map((member, place) => {
        // dx, dy and labelTop count from the middle of the orbit and not from the map's corner,
        // hence the added cx and cy. With three members in 300 by 300 the first has dx -95 and dy
        // -54.9, so its node begins at left 25 and top 32.
        const { dx, dy, labelTop, labelAbove } = nodes[place];
        const x = cx + dx;
        const y = cy + dy;
        return (
          <View key={member.realAuthorId || member.name}>
            <View
              style={[
                styles.node,
                {
                  left: x - nodeSize / 2,
                  top: y - nodeSize / 2,
                  width: nodeSize,
                  height: nodeSize,
                  borderRadius: nodeSize / 2,
                  backgroundColor: memberRing(member),
                },
              ]}
            >
              <MemberAvatar
                member={member}
                style={[styles.face, { width: inner, height: inner, borderRadius: inner / 2 }]}
              />
            </View>
            <View
              style={[
                styles.label,
                { left: x - labelW / 2, top: cy + labelTop, width: labelW, height: labelH },
                labelAbove && styles.labelAbove,
              ]}
            >
              <FittingText
                numberOfLines={2}
                minimumFontScale={leastScale}
                style={[styles.outcome, labelStyle]}
              >
                {memberOutcome(member)}
              </FittingText>
            </View>
          </View>
        );
      })}
    </>
  );
}

/**
 * The gradient shows as a rim of 1.5 around the hub, because hubFace covers the rest and hubTint
 * colours that face. labelAbove pushes a label of one line down to its node; otherwise the empty
 * second line would part them. Labels let presses through, as they may lie over other things.
 */
const useStyles = themed(({ palette, scheme }) => ({
  hub: { position: 'absolute', alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  hubFace: {
    position: 'absolute',
    inset: 1.5,
    backgroundColor: scheme === 'dark' ? '#10263A' : '#FFFFFF',
  },
  hubTint: { position: 'absolute', inset: 1.5, backgroundColor: 'rgba(46,166,240,0.14)' },
  hubText: { fontFamily: FONT_FAMILY_V2.bold, textAlign: 'center', color: palette.boardHubText },
  node: { position: 'absolute', alignItems: 'center', justifyContent: 'center' },
  face: { borderWidth: 2, borderColor: scheme === 'dark' ? '#0F2031' : '#FFFFFF' },
  label: { position: 'absolute', pointerEvents: 'none' },
  labelAbove: { justifyContent: 'flex-end' },
  outcome: {
    maxHeight: '100%',
    fontFamily: FONT_FAMILY_V2.medium,
    textAlign: 'center',
    color: palette.boardHubText,
  },
}));
