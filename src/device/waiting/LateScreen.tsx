import { Suspense } from 'react';

import type { LateScreenComponent } from './types';

export const LateScreen: LateScreenComponent = ({ children }) => (
  <Suspense fallback={null}>{children}</Suspense>
);
