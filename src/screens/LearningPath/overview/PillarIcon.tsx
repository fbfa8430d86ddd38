import { PILLAR_ICONS } from '@/components/icons';
import type { PillarType } from '@/defines';
import { COLORS } from '@/theme/colors';

/** The drawing of one of the five areas of life; nothing for any other. */
export function PillarIcon({ pillarType }: { pillarType: string }) {
  const Icon = PILLAR_ICONS[pillarType as PillarType];
  return Icon ? <Icon size={20} color={COLORS.white} /> : null;
}
