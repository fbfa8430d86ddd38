/*
 * Builds the text and icon of a card's information line. highlightedLesson and the daily subtype
 * decide whether a length or a lesson count is shown, and forceInfoLabel replaces the finished
 * text but not the icon.
 */
import { highlightedLesson } from '@/api/contentGroup/highlightedLesson';
import type { ContentGroup } from '@/api/contentGroup/types';
import { counted } from '@/utils/counted';

export type GroupInfo = { text: string; icon?: 'beginner' | 'advanced' | 'expert' | 'group' };

/**
 * 754 gives '12 Min', 45 gives '45 Sec', and 0 or a missing length gives an empty string, which is
 * filtered out of the text later.
 */
function lengthOf(seconds = 0) {
  if (seconds >= 60) return `${Math.floor(seconds / 60)} Min`;
  return seconds > 0 ? `${Math.floor(seconds)} Sec` : '';
}

const countOf = ({ itemIds = [] }: ContentGroup) => (itemIds.length ? counted(itemIds.length, 'Lesson') : '');

/** The small line of a card: pillar or category, then how long it is or how much there is in it. */
export function groupInfo(group: ContentGroup): GroupInfo | undefined {
  const { type, subType, pillarType, pillarExpertise, forceInfoLabel } = group;
  const isBundle = type === 'bundle';
  const isDaily = subType === 'dailyKelo';
  const lesson = highlightedLesson(group);

  // A daily group is measured by the first lesson in data even when none is highlighted. Other
  // groups without a highlighted lesson are counted by itemIds.
  const length = isDaily || lesson ? lengthOf(group.data.at(0)?.totalLength) : countOf(group);
  const category = lesson && !isDaily ? 'Lesson' : group.category;
  const isCollection = type === 'collection' && !isDaily && !lesson;
  // A collection passes even with nothing to say, and then gets an empty text with the group icon.
  if (!isCollection && !category && !length) return undefined;

  const parts = isBundle ? ['Bundle', pillarType] : [pillarType || category, length];
  const text = parts.filter(Boolean).join(' • ');
  // Bundles end here whatever their expertise, so they get neither its icon nor the leading dot.
  if (isBundle || !pillarExpertise)
    return { text: forceInfoLabel || text, icon: isCollection ? 'group' : undefined };
  return { text: forceInfoLabel || `• ${text}`, icon: pillarExpertise as GroupInfo['icon'] };
}
