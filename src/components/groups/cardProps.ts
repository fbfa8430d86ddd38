import type { ContentGroup } from '@/api/contentGroup/types';

export type CardProps = {
  item: ContentGroup;
  onPress?: (group: ContentGroup) => void;
  /** From the lesson that a card stands for to the group around it. */
  onGoToContentGroup?: (group: ContentGroup) => void;
};
