import type { ExpertVideo, MentorCardModel } from '@/v2/models';

/** The course behind an expert's video on the feed. */
export const expertToMentorCard = ({ lesson, name, authorId }: ExpertVideo): MentorCardModel => ({
  yt: lesson.imageUrl ?? '',
  name,
  caption: lesson.title,
  cat: 'Business',
  views: '—',
  authorId,
});
