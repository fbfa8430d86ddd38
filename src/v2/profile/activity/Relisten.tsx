/*
 * Offers a card that is one single button, with a small cover, a fixed heading and the session's
 * title. What a press plays is up to the caller.
 */
import { Text } from 'react-native';

import { SessionButton } from '@/v2/components/SessionButton';
import type { PillarColor } from '@/v2/theme/pillarColors';
import { themed } from '@/v2/theme/themed';
import { useCardStyles } from './cardStyles';

/**
 * The title is cut to one line on screen, while the spoken label has it in full. Colour and images
 * may be missing and are passed on as they are.
 */
type Props = { title: string; color?: PillarColor; imageUrls?: string[]; onPress: () => void };

/** The way from something written to the session that belongs to it. */
export function Relisten({ title, color, imageUrls, onPress }: Props) {
  const styles = useStyles();
  const card = useCardStyles();
  return (
    <SessionButton
      label={`Relisten to ${title}`}
      color={color}
      imageUrls={imageUrls}
      thumbSize={44}
      onPress={onPress}
      style={[card.card, styles.row]}
    >
      <Text style={card.kicker}>RELISTEN TO THE SESSION</Text>
      <Text numberOfLines={1} style={card.title}>
        {title}
      </Text>
    </SessionButton>
  );
}

/**
 * Listed after the shared card style, so this padding takes precedence over the one there.
 */
const useStyles = themed(() => ({ row: { padding: 12 } }));
