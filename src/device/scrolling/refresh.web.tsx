/*
 * Replaces the pull gesture by a button, so lists get no refresh control. The parent owns
 * `refreshing`: while it is true, a spinner takes the arrow's place and the button is disabled, so
 * a second press can't start another refresh.
 */
import { ActivityIndicator, Pressable, StyleSheet } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import type { PullToRefresh, RefreshButtonComponent } from './types';

export const pullToRefresh = (() => undefined) satisfies PullToRefresh;

export const RefreshButton: RefreshButtonComponent = ({
  refreshing,
  onRefresh,
  color = '#8A97AD',
  style,
}) => (
  <Pressable
    role="button"
    aria-label="Refresh"
    aria-busy={refreshing}
    disabled={refreshing}
    onPress={onRefresh}
    style={[styles.button, style]}
  >
    {refreshing ? (
      <ActivityIndicator size="small" color={color} />
    ) : (
      <Svg width={20} height={20} viewBox="0 0 20 20" fill="none">
        <Path
          d="M16.5 10a6.5 6.5 0 1 1-2-4.7M16.5 2.5v3.3h-3.3"
          stroke={color}
          strokeWidth={1.7}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Svg>
    )}
  </Pressable>
);

/**
 * The fixed size keeps neighbours in place when arrow and spinner change over.
 */
const styles = StyleSheet.create({
  button: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
});
