/*
 * Shows a MentorCard with its rank and a blue full stop in the corner.
 */
import { memo } from 'react';
import { Text } from 'react-native';

import { COLORS_V2 } from '@/v2/theme/constants';
import { MentorCard, type MentorCardProps } from './MentorCard';
import { rankStyle } from './rankStyle';

export const MentorTrendCard = memo(function MentorTrendCard({
  rank,
  ...props
}: MentorCardProps & { rank: number }) {
  // The inner text inherits size and font from rankStyle and changes just the colour.
  return (
    <MentorCard
      {...props}
      corner={
        <Text style={rankStyle}>
          {rank}
          <Text style={{ color: COLORS_V2.blue }}>.</Text>
        </Text>
      }
    />
  );
});
