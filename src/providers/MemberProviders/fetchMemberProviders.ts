import type { ComponentType, PropsWithChildren } from 'react';

import { createStore } from '@/utils/createStore';

export const fetched = createStore<{ Providers?: ComponentType<PropsWithChildren>; error?: unknown }>({});

/** In the browser their code comes with the members' screens, not with the sign-in. An error shows when they are drawn. */
export async function fetchMemberProviders() {
  try {
    const { MemberProviders } = await import('./MemberProviders');
    fetched.set({ Providers: MemberProviders, error: undefined });
  } catch (error) {
    fetched.set({ error });
  }
}
