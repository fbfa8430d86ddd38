/*
 * Gives the system bar the style opposite to the scheme: dark signs for a light one.
 */
import { StatusBar as SystemBar } from 'expo-status-bar';

import type { StatusBarComponent } from './types';

export const StatusBar: StatusBarComponent = ({ scheme }) => (
  <SystemBar style={scheme === 'light' ? 'dark' : 'light'} />
);
