import type { ComponentType, PropsWithChildren } from 'react';

/** Stands for a screen whose code is still on its way. */
export type WaitingMarkComponent = ComponentType;

/** What `lazyScreen` tells of its code. */
export type LateCode = { fetch: () => Promise<unknown>; isFetched: () => boolean };

/** Stands around a screen whose code comes with its first opening. `onBack` leads away from one that doesn't come. */
export type LateScreenComponent = ComponentType<PropsWithChildren<{ onBack?: () => void }>>;
