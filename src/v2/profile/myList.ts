import type { ContentGroup } from '@/api/contentGroup/types';
import type { Lesson } from '@/api/lessons/types';
import type { LessonFavorite } from '@/api/profile/types';
import { counted } from '@/utils/counted';
import { colorForPillarType, type PillarColor } from '@/v2/theme/pillarColors';

/** Something that the member keeps: a favourite lesson, or a collection or bundle. */
export type MyListItem = {
  title: string;
  color: PillarColor;
  meta: string;
  /** What a press plays. */
  realLesson?: Lesson;
  /** Absent when it was saved before times were kept. */
  savedAt?: number;
  /** Its place in the profile, where later ones stand behind; −1 for one that is not there. */
  order: number;
  lessonId?: string;
  contentGroupId?: string;
  contentGroup?: ContentGroup;
  imageUrl?: string;
};

export type MyListEntry = MyListItem & { kind: 'session' | 'path' | 'expert' | 'course' };

function groupMeta({ type, authorId, itemIds = [] }: ContentGroup) {
  if (type === 'bundle') return 'Bundle';
  const word = authorId ? 'Course' : 'Path';
  const count = itemIds.length;
  return count ? `${word} · ${counted(count, 'lesson')}` : word;
}

/** A saved collection or bundle. */
export const groupItem = (
  group: ContentGroup,
  savedIds: readonly string[],
  savedAt: Record<string, number> = {},
): MyListItem => ({
  title: group.title ?? '',
  color: colorForPillarType(group.pillarType),
  meta: groupMeta(group),
  realLesson: group.data?.[0],
  savedAt: savedAt[group.id],
  order: savedIds.indexOf(group.id),
  contentGroupId: group.id,
  contentGroup: group,
  imageUrl: group.imageUrl || group.thumbImageUrl,
});

/** A favourite lesson. `order` is its place in the profile. */
export const sessionItem = (favorite: LessonFavorite, lesson: Lesson, order: number): MyListItem => ({
  title: lesson.title || favorite.linkedContentTitle,
  color: colorForPillarType(lesson.pillarType),
  meta: 'Session',
  realLesson: lesson,
  savedAt: favorite.createdAtDate.getTime() > 0 ? favorite.createdAtDate.getTime() : undefined,
  order,
  lessonId: favorite.linkedContentId,
});

export const isSessionEntry = ({ kind }: Pick<MyListEntry, 'kind'>) => kind === 'session';

function kindOf({ contentGroup }: MyListItem, mentorIds: ReadonlySet<string>): MyListEntry['kind'] {
  if (contentGroup?.type === 'bundle') return 'path';
  return contentGroup?.authorId && mentorIds.has(contentGroup.authorId) ? 'expert' : 'course';
}

/** Latest first. Entries from before the times were kept follow, sessions ahead of the others. */
export function buildMyList(
  sessions: readonly MyListItem[],
  groups: readonly MyListItem[],
  mentorIds: ReadonlySet<string>,
): MyListEntry[] {
  const entries = [
    ...sessions.map((item): MyListEntry => ({ ...item, kind: 'session' })),
    ...groups.map((item): MyListEntry => ({ ...item, kind: kindOf(item, mentorIds) })),
  ];
  const isUndatedGroup = (entry: MyListEntry) => Number(!entry.savedAt && !isSessionEntry(entry));
  return entries.sort(
    (one, other) =>
      (other.savedAt ?? 0) - (one.savedAt ?? 0) ||
      isUndatedGroup(one) - isUndatedGroup(other) ||
      other.order - one.order,
  );
}
