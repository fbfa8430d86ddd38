/*
 * Fills the corner of a MentorCard with a rank or with the mentor's badge, and passes everything
 * else on unchanged. A rank above 0 wins over the badge.
 */
import { memo } from 'react';
import { StyleSheet, Text } from 'react-native';

import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import { MentorCard, type MentorCardProps } from './MentorCard';
import { rankStyle } from './rankStyle';

/** `rank`: its place in a list, from 1. Without one the corner shows the mentor's badge. */
export const MentorHeroCard = memo(function MentorHeroCard({
  rank = 0,
  ...props
}: MentorCardProps & { rank?: number }) {
  // The badge is read through props, so that mentor stays among the props that are spread into the
  // card.
  const { badge } = props.mentor;
  if (rank > 0) return <MentorCard {...props} corner={<Text style={rankStyle}>{rank}</Text>} />;
  return <MentorCard {...props} corner={badge && <Text style={styles.badge}>{badge}</Text>} />;
});

/**
 * Equal height and lineHeight keep the text in the middle of its box.
 */
const styles = StyleSheet.create({
  badge: {
    height: 28,
    marginTop: 3,
    paddingHorizontal: 11,
    borderRadius: 9,
    overflow: 'hidden',
    fontFamily: FONT_FAMILY_V2.semibold,
    fontSize: 12.5,
    lineHeight: 28,
    color: '#FFFFFF',
    backgroundColor: '#E5484D',
  },
});
