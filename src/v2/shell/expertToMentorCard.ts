import type { ExpertVideo } from '@/api/homeFeed/types';
import type { MentorCardModel } from '@/contexts/ShellContext';

/** The course behind an expert's video on the feed. */
export const expertToMentorCard = ({ lesson, name, authorId }: ExpertVideo): MentorCardModel => ({
  yt: lesson.imageUrl ?? '',
  name,
  caption: lesson.title,
  cat: 'Business',
  views: '—',
  authorId,
});
