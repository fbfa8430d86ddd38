import type { ComponentType } from 'react';
import type { ViewProps } from 'react-native';

export type InertProps = ViewProps & { when: boolean };

export type InertComponent = ComponentType<InertProps>;

/** For `ref`, on a view whose picture still moves after it has left: nobody presses it, and nobody hears of it. */
export type InertOnceLeft = (view: unknown) => (() => void) | undefined;
