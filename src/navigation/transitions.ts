import { Easing } from 'react-native';
import {
  CardStyleInterpolators,
  TransitionPresets,
  type StackNavigationOptions,
} from '@react-navigation/stack';

/* How screens come and go. Nested stacks use these presets as well. */

const timing = (duration: number) =>
  ({ animation: 'timing', config: { duration, easing: Easing.out(Easing.poly(4)) } }) as const;
const openAndClose = { open: timing(220), close: timing(180) };

export const rootScreenOptions: StackNavigationOptions = {
  ...TransitionPresets.ModalSlideFromBottomIOS,
  // Without a named animation the browser shows none.
  animation: 'default',
  headerShown: false,
  gestureEnabled: false,
  presentation: 'modal',
  detachPreviousScreen: true,
  cardStyle: { backgroundColor: 'transparent' },
};

export const pushAnimationOptions: StackNavigationOptions = {
  cardStyleInterpolator: CardStyleInterpolators.forHorizontalIOS,
  transitionSpec: openAndClose,
};

export const pushAnimationsAndEnableGesture: StackNavigationOptions = {
  ...pushAnimationOptions,
  gestureEnabled: true,
  gestureDirection: 'horizontal',
};

export const pushAnimationsAndDisableGesture: StackNavigationOptions = {
  ...pushAnimationOptions,
  gestureEnabled: false,
  gestureDirection: 'horizontal',
};

export const modalAnimationOptions: StackNavigationOptions = {
  detachPreviousScreen: false,
  cardStyleInterpolator: CardStyleInterpolators.forVerticalIOS,
  transitionSpec: openAndClose,
};

export const modalAnimationsAndEnableGesture: StackNavigationOptions = {
  ...modalAnimationOptions,
  gestureEnabled: true,
  gestureDirection: 'vertical',
};

export const transparentModal: StackNavigationOptions = {
  presentation: 'transparentModal',
  detachPreviousScreen: false,
};

export const transparentModalAndEnableGestures: StackNavigationOptions = {
  ...modalAnimationsAndEnableGesture,
  ...transparentModal,
};

export const crossFadeIn: StackNavigationOptions = {
  cardStyleInterpolator: CardStyleInterpolators.forFadeFromCenter,
};

export const crossFadeInOnboarding: StackNavigationOptions = { ...transparentModal, ...crossFadeIn };

/** For the stacks inside a root route. */
export const nestedScreenOptions: StackNavigationOptions = {
  headerShown: false,
  gestureEnabled: false,
  animation: 'default',
  // In the browser a card would otherwise grow with its content, and the window has no scroll bar for it.
  cardStyle: { height: '100%' },
};
