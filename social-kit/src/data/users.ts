import { UserRepository } from 'social-client/UserRepository';

import { useOne } from './useOne';

/** The person as they are now; null until it is known. */
export const useUser = (userId?: string) => useOne(UserRepository.getUser, userId || undefined).data ?? null;
