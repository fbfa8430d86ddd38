/*
 * Lays a title and a line of details inside one `SessionButton`, which gets the pictures, the
 * colour and the press. The row keeps no state.
 */
import type { ReactNode } from 'react';
import { Text } from 'react-native';

import { BalancedText } from '@/device/text/BalancedText';
import { SessionButton } from '@/v2/components/SessionButton';
import { presentUrls } from '@/v2/lib/presentUrls';
import { FONT_FAMILY_V2 } from '@/v2/theme/constants';
import type { PillarColor } from '@/v2/theme/pillarColors';
import { themed } from '@/v2/theme/themed';

type Props = {
  title: string;
  meta: string;
  color: PillarColor;
  /**
   * Gaps are allowed, since a lesson may lack either image. The list goes through `presentUrls`
   * before the button gets it.
   */
  imageUrls: (string | undefined)[];
  badge?: ReactNode;
  /**
   * Without it the row is still drawn, but disabled.
   */
  onPress?: () => void;
};

/** A press anywhere plays it. */
export function PlayableRow({ title, meta, color, imageUrls, badge, onPress }: Props) {
  const styles = useStyles();
  return (
    <SessionButton
      label={`Play ${title}`}
      color={color}
      imageUrls={presentUrls(...imageUrls)}
      thumbSize={58}
      badge={badge}
      disabled={!onPress}
      onPress={onPress}
      style={styles.row}
    >
      <BalancedText numberOfLines={2} style={styles.title}>
        {title}
      </BalancedText>
      <Text numberOfLines={1} style={styles.meta}>
        {meta}
      </Text>
    </SessionButton>
  );
}

/**
 * With a line height of 20 and at most two lines, the title takes up to 40, and the details keep
 * to one line.
 */
const useStyles = themed(({ palette }) => ({
  row: { gap: 14, paddingVertical: 8 },
  title: {
    fontFamily: FONT_FAMILY_V2.semibold,
    fontSize: 15,
    lineHeight: 20,
    color: palette.profileRowTitle,
  },
  meta: { fontFamily: FONT_FAMILY_V2.regular, fontSize: 13, color: palette.profileRowMeta },
}));
