import type { ComponentType } from 'react';

/** Stands for a screen whose code is still on its way. */
export type WaitingMarkComponent = ComponentType;
