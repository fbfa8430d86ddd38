import { useV2Theme } from '@/v2/theme/useV2Theme';

const bands = {
  dark: ['#16222F', '#22323F', '#16222F'],
  light: ['#E7ECF1', '#F3F6F8', '#E7ECF1'],
} as const;

/** Of the bars that stand in for what is on its way. */
export const useShimmerColors = () => bands[useV2Theme().scheme];
