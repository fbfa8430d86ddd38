import type { AuthorInfo } from '@/api/authors/types';
import type { Lesson, RawLesson } from '@/api/lessons/types';

export type FilterMap = { pillars?: string[]; pillarExpertises?: string[]; categories?: string[] };

export type ContentGroupFilters = {
  defaultFilters?: { goals?: string[]; categories?: string[]; pillarExpertises?: string[] };
  allFilters?: FilterMap;
  selectedFilters?: FilterMap;
};

export type ContentGroupType = 'collection' | 'bundle';

/** A collection or a bundle as the backend stores it. */
export type RawContentGroup = {
  id: string;
  title?: string | null;
  publishedAt: number;
  type: ContentGroupType;
  subType?: string;
  createdAt: number;
  updatedAt: number;
  releaseAt?: number;
  category?: string | null;
  itemIds: string[];
  freeItemIds?: string[];
  removeFromSale?: boolean | null;
  specialTitle?: string | null;
  forceInfoLabel?: string | null;
  description?: string;
  imagePath?: string;
  pillarType?: string;
  pillarExpertise?: string;
  bulletPoints?: string[];
  pathGoal?: string;
  temporary?: boolean;
  authorId?: string;
  authorInfo?: AuthorInfo;
  filters?: ContentGroupFilters;
  highlightItemId?: string;
  totalPlays?: number;
  data?: RawLesson[];
  featuredCollection?: RawContentGroup[];
  favoritesLessons?: RawLesson[];
};

/** A collection or a bundle as the application uses it. `type` "lesson" exists in memory only. */
export type ContentGroup = Omit<
  RawContentGroup,
  'type' | 'data' | 'featuredCollection' | 'favoritesLessons'
> & {
  type: ContentGroupType | 'lesson';
  data: Lesson[];
  createdAtDate: Date;
  updatedAtDate: Date;
  publishedAtDate: Date;
  releaseAtDate: Date;
  imageUrl?: string;
  thumbImageUrl?: string;
  featuredCollection?: ContentGroup[];
  favoritesLessons?: Lesson[];
};

/** What a redesigned player plays within. Lessons come in the collection's order. */
export type PlayContext = { contentGroup: ContentGroup; lessons?: Lesson[] };
