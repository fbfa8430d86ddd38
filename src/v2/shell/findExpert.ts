import type { ExpertMediaRequest } from '@/contexts/DeepLinksContext';
import { slugifyExpertName } from '@/providers/DeepLinksProvider/expertLinks';
import type { Mentor } from '@/v2/catalogue/mentorDirectory';

/** The mentor that a link means, by id or by the name in its address. */
export const findExpert = (mentors: readonly Mentor[], { authorId, slug }: ExpertMediaRequest) =>
  mentors.find((mentor) =>
    authorId ? mentor.authorId === authorId : slugifyExpertName(mentor.name) === slug,
  );
