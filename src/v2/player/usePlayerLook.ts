import { pillarColors, type PillarColor } from '@/v2/theme/pillarColors';
import { useV2Theme } from '@/v2/theme/useV2Theme';

/** The ground of the player: the lesson's colour above, and what it becomes. */
export function usePlayerLook(color: PillarColor) {
  const { palette, scheme } = useV2Theme();
  const { c1, darkGradient } = pillarColors(color);
  const isDark = scheme === 'dark';
  return {
    isDark,
    topColor: isDark ? darkGradient[0] : c1,
    pageColor: isDark ? palette.playerCardBg : '#EEF4F9',
  };
}
