/*
 * Shows a day's lesson as one large button on a gradient, with its title and, where known, its
 * length. A press hands the whole lesson to `onPlay`; nothing is loaded or kept here.
 */
import { Text } from 'react-native';

import type { Lesson } from '@/api/lessons/types';
import { Gradient } from '@/device/gradient/Gradient';
import { BalancedText } from '@/device/text/BalancedText';
import { SessionButton } from '@/v2/components/SessionButton';
import { presentUrls } from '@/v2/lib/presentUrls';
import { colorForPillarType } from '@/v2/theme/pillarColors';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { useCardStyles } from './cardStyles';

type Props = { lesson: Lesson; onPlay: (lesson: Lesson) => void };

export function DailySessionCard({ lesson, onPlay }: Props) {
  const styles = useStyles();
  const card = useCardStyles();
  const { palette } = useV2Theme();
  // `totalLength` is divided by 60 and rounded for the minutes: 450 gives 7.5 and reads '8 min',
  // while 20 would round to 0 and is lifted to '1 min'. A missing length or 0 leaves the line out.
  const { title, totalLength, pillarType } = lesson;
  return (
    <Gradient angle={135} colors={palette.acDsessionBg} style={styles.card}>
      <SessionButton
        label={`Play ${title}`}
        color={colorForPillarType(pillarType)}
        imageUrls={presentUrls(lesson.thumbImageUrl, lesson.imageUrl)}
        thumbSize={62}
        onPress={() => onPlay(lesson)}
        style={styles.inside}
      >
        <Text style={card.kicker}>KELO SESSION OF THE DAY</Text>
        <BalancedText numberOfLines={2} style={card.title}>
          {title}
        </BalancedText>
        {!!totalLength && <Text style={card.meta}>{Math.max(1, Math.round(totalLength / 60))} min</Text>}
      </SessionButton>
    </Gradient>
  );
}

/**
 * The padding belongs to the button and not to the card, so a press near the edge counts too.
 * `overflow` cuts the gradient to the round corners.
 */
const useStyles = themed(({ palette }) => ({
  card: { borderWidth: 1, borderRadius: 20, overflow: 'hidden', borderColor: palette.acDsessionBorder },
  inside: { padding: 14 },
}));
