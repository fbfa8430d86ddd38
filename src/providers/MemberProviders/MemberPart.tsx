import { use, useState, type PropsWithChildren } from 'react';

import { AuthContext } from '@/contexts/AuthContext';
import { useStore } from '@/utils/createStore';
import { fetched } from './fetchMemberProviders';

/**
 * Puts the members' providers around the screens as soon as somebody has signed in. The screens start anew within
 * them; a sign-in replaces them anyway, and by then the providers' code is here.
 */
export function MemberPart({ children }: PropsWithChildren) {
  const { didLogin } = use(AuthContext);
  const { Providers, error } = useStore(fetched, (state) => state);
  const [wasThere] = useState(!!Providers || !!error);
  if (!wasThere && !didLogin) return children;
  if (!Providers) throw error;
  return <Providers>{children}</Providers>;
}
