import { indexedDBLocalPersistence, type Persistence } from 'firebase/auth';

/** Where the sign-in is remembered. */
export const authPersistence = (): Persistence => indexedDBLocalPersistence;
