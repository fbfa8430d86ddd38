import { highlightedLesson } from '@/api/contentGroup/highlightedLesson';
import type { ContentGroup } from '@/api/contentGroup/types';

/** What a card shows of a group: the group itself, or the one lesson that it stands for. */
export function cardOf(group: ContentGroup) {
  const lesson = highlightedLesson(group);
  const { title, imageUrl, thumbImageUrl } = lesson ?? group;
  return {
    lesson,
    title: title ?? '',
    imageUrl,
    thumbImageUrl,
    /** What the card's play button plays. */
    first: group.data.at(0),
    /** For the link to the group around the lesson. */
    groupTitle: lesson && lesson.title !== group.title ? group.title : undefined,
  };
}
