import type { ComponentType } from 'react';
import type { ViewProps } from 'react-native';

export type InertProps = ViewProps & { when: boolean };

export type InertComponent = ComponentType<InertProps>;
