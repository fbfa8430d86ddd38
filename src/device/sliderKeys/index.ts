/*
 * Adds no properties to the control and never calls the handler it is given.
 */
import type { SliderKeys } from './types';

export const sliderKeys: SliderKeys = () => ({});
