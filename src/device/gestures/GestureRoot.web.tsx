import type { PropsWithChildren } from 'react';

/** Gestures work without a root in the browser, so their code isn't part of the first load. */
export const GestureRoot = ({ children }: PropsWithChildren) => <>{children}</>;
