import { share } from '@/device/links';
import type { Share } from './types';

/** Hands a text to whatever the member wants to share it with. */
export const shareAction = (message: string): ReturnType<Share> => share({ message });
