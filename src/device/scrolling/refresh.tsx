/*
 * Refreshes by pulling, so the button draws nothing.
 */
import { RefreshControl } from 'react-native';

import type { PullToRefresh, RefreshButtonComponent } from './types';

/**
 * iOS reads `tintColor`; Android reads `colors`, which has to be a list.
 */
export const pullToRefresh = (({ refreshing, onRefresh, color }) => (
  <RefreshControl
    refreshing={refreshing}
    onRefresh={onRefresh}
    tintColor={color}
    colors={color ? [color] : undefined}
  />
)) satisfies PullToRefresh;

export const RefreshButton: RefreshButtonComponent = () => null;
