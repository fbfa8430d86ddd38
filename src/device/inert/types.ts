import type { ComponentType, RefObject } from 'react';
import type { View, ViewProps } from 'react-native';

export type InertProps = ViewProps & { when: boolean };

export type InertComponent = ComponentType<InertProps>;

/** For a view whose picture still moves after it has left: nobody presses it, and nobody hears of it. */
export type UseInertOnceLeft = (view: RefObject<View | null>) => void;
