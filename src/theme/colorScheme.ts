/*
 * Holds the member's theme choice and the device's scheme in module variables and gives them to
 * React components through two hooks. The choice is also stored, and read back when the module
 * loads. `effectiveScheme` puts the two together, and `notify` makes subscribed components read
 * again, so it has to come after the variables are changed.
 */
import { useSyncExternalStore } from 'react';
import { Appearance, AppState } from 'react-native';

import { fastStore } from '@/device/storage';

export type ColorScheme = 'dark' | 'light';
export type ThemePreference = ColorScheme | 'system';

export const DEFAULT_V2_COLOR_SCHEME: ColorScheme = 'dark';
export const DEFAULT_V2_THEME_PREFERENCE: ThemePreference = 'system';

const KEY = 'colorScheme';
const store = fastStore('v2-theme');
const subscribers = new Set<() => void>();

const isScheme = (value: unknown): value is ColorScheme => value === 'light' || value === 'dark';

function readDeviceScheme(): ColorScheme {
  const scheme = Appearance.getColorScheme();
  return isScheme(scheme) ? scheme : DEFAULT_V2_COLOR_SCHEME;
}

function readPreference(): ThemePreference {
  const kept = store.getString(KEY);
  // A stored 'system' isn't a scheme and lands on the default, just as a missing value does.
  // Another default would therefore override members who chose 'system'.
  return isScheme(kept) ? kept : DEFAULT_V2_THEME_PREFERENCE;
}

let preference = readPreference();
let deviceScheme = readDeviceScheme();

/**
 * Goes through a copy, so subscribers may come or go during the round.
 */
const notify = () => [...subscribers].forEach((subscriber) => subscriber());

function followDevice() {
  const scheme = readDeviceScheme();
  if (scheme === deviceScheme) return;
  deviceScheme = scheme;
  // Under a fixed choice nothing visible changes, but the device's scheme is still remembered.
  if (preference === 'system') notify();
}

// In the background iOS switches between light and dark to take pictures for the task switcher. That isn't the member's
// choice, so changes count only while the application is in front.
Appearance.addChangeListener(() => {
  if (AppState.currentState === 'active') followDevice();
});
AppState.addEventListener('change', (state) => {
  if (state === 'active') followDevice();
});

export function setV2ThemePreference(chosen: ThemePreference) {
  if (chosen === preference) return;
  preference = chosen;
  store.set(KEY, chosen);
  // Picks up a device change that was passed over while the application wasn't active.
  deviceScheme = readDeviceScheme();
  notify();
}

function subscribe(subscriber: () => void) {
  subscribers.add(subscriber);
  return () => {
    subscribers.delete(subscriber);
  };
}

const effectiveScheme = () => (preference === 'system' ? deviceScheme : preference);

/**
 * The snapshot is a plain string, so going from 'dark' to 'system' on a dark device redraws
 * nothing here.
 */
export const useV2ColorScheme = () => useSyncExternalStore(subscribe, effectiveScheme, effectiveScheme);

const currentPreference = () => preference;

export const useV2ThemePreference = () =>
  useSyncExternalStore(subscribe, currentPreference, currentPreference);
