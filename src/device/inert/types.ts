import type { ComponentType, RefObject } from 'react';
import type { View, ViewProps } from 'react-native';

export type InertProps = ViewProps & { when: boolean };

export type InertComponent = ComponentType<InertProps>;

/**
 * For a view whose exit animation still runs after React has removed it: it can't be pressed then, and screen readers
 * pass over it.
 */
export type UseInertOnceLeft = (view: RefObject<View | null>) => void;
