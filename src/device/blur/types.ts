import type { ComponentType, PropsWithChildren } from 'react';

/** Its children can be seen, but hardly read. */
export type BlurredComponent = ComponentType<PropsWithChildren<{ tint: 'dark' | 'light' }>>;
