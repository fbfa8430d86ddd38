import type { ComponentType, PropsWithChildren } from 'react';

/** `onBack` leads away from a screen that does not come. */
type Props = { onBack?: () => void };

/** Stands for a screen whose code is still on its way. */
export type WaitingMarkComponent = ComponentType<Props>;

/** Stands around a screen whose code is fetched when it is first opened. */
export type LateScreenComponent = ComponentType<PropsWithChildren<Props>>;
