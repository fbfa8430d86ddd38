import type { SliderKeys } from '@/device/sliderKeys/types';

export const sliderKeys: SliderKeys = () => ({});
