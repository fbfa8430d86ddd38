/*
 * Passes its children through and adds no element or context.
 */
import type { PropsWithChildren } from 'react';

export function Providers({ children }: PropsWithChildren) {
  return <>{children}</>;
}
