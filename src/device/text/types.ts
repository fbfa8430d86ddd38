import type { ComponentType } from 'react';
import type { TextProps } from 'react-native';

export type BalancedTextComponent = ComponentType<TextProps>;
