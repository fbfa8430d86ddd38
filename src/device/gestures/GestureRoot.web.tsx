import type { PropsWithChildren } from 'react';

/** Gestures need no root in the browser, and so the first load goes without their code. */
export const GestureRoot = ({ children }: PropsWithChildren) => <>{children}</>;
