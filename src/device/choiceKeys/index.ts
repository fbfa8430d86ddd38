import type { ChoiceKeys } from '@/device/choiceKeys/types';

export const choiceKeys: ChoiceKeys = () => ({});
