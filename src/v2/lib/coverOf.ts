import type { Lesson } from '@/api/lessons/types';
import { colorForPillarType } from '@/v2/theme/pillarColors';
import { presentUrls } from './presentUrls';

/** How a session's button shows it; nothing for one that isn't read yet. */
export const coverOf = (lesson?: Lesson) =>
  lesson && {
    color: colorForPillarType(lesson.pillarType),
    imageUrls: presentUrls(lesson.thumbImageUrl, lesson.imageUrl),
  };
