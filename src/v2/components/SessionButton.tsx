/*
 * Lays out a session as one pressable row: artwork at the left, the caller's children in the
 * middle and a play sign at the right. It only draws and passes the press on; playing is up to
 * `onPress`.
 */
import type { PropsWithChildren, ReactNode } from 'react';
import { Pressable, View, type StyleProp, type ViewStyle } from 'react-native';

import { PlayIcon } from '@/theme/icons/LineIcons';
import type { PillarColor } from '@/v2/theme/pillarColors';
import { themed } from '@/v2/theme/themed';
import { useV2Theme } from '@/v2/theme/useV2Theme';
import { SessionCardThumb, THUMB_SIZE } from './SessionCardThumb';

type Props = PropsWithChildren<{
  /**
   * A screen reader says this in place of the texts in the row, so it has to name the session by
   * itself.
   */
  label: string;
  onPress?: () => void;
  /**
   * Takes away the play sign as well as the press.
   */
  disabled?: boolean;
  color?: PillarColor;
  imageUrls?: string[];
  /**
   * The artwork is scaled to it: 79 gives 79 / 158 = 0.5. Its place in the layout stays 158 wide,
   * so the box around it has this size and cuts off the rest.
   */
  thumbSize: number;
  /** Over the artwork's corner. */
  badge?: ReactNode;
  style?: StyleProp<ViewStyle>;
}>;

/** A session in a row: its artwork, what is said of it, and the sign that a press plays it. */
export function SessionButton({
  label,
  onPress,
  disabled,
  color = 'blue',
  imageUrls,
  thumbSize,
  badge,
  style,
  children,
}: Props) {
  const styles = useStyles();
  const { palette } = useV2Theme();
  return (
    <Pressable
      role="button"
      aria-label={label}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.row, style, pressed && styles.pressed]}
    >
      <View>
        <View style={[styles.thumb, { width: thumbSize, height: thumbSize }]}>
          <SessionCardThumb color={color} scale={thumbSize / THUMB_SIZE} imageUrls={imageUrls} />
        </View>
        {badge}
      </View>
      <View style={styles.texts}>{children}</View>
      {!disabled && (
        <View style={styles.play}>
          <PlayIcon size={13} color={palette.profileRowPlayIcon} />
        </View>
      )}
    </Pressable>
  );
}

/**
 * `pressed` comes last in the row's list, so it also wins over the caller's `style`.
 */
const useStyles = themed(({ palette }) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  pressed: { opacity: 0.7 },
  thumb: { overflow: 'hidden' },
  texts: { flex: 1, gap: 3 },
  play: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    paddingLeft: 2,
    borderWidth: 1.5,
    borderRadius: 18,
    borderColor: palette.profileRowPlayBorder,
  },
}));
