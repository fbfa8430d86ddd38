/*
 * Chooses the configuration's dark or light colours and hands the theme made of them to everything
 * below. Without a provider above, `useKitTheme` gives the theme of the plain colours.
 */
import { createContext, use, type PropsWithChildren } from 'react';
import { useColorScheme } from 'react-native';

import { useConfig } from '../configuration/ConfigProvider';
import { createTheme, PLAIN_COLORS } from './createTheme';

const ThemeContext = createContext(createTheme(PLAIN_COLORS));

/** Whether the dark colours hold: as the configuration says, or as the device does. */
export function useIsDark() {
  const { preferred_theme: preferred } = useConfig();
  const device = useColorScheme();
  // The device is asked only under "default"; any other preference than "dark" means light.
  return preferred === 'dark' || (preferred === 'default' && device === 'dark');
}

export function ThemeProvider({ children }: PropsWithChildren) {
  const { globalTheme } = useConfig();
  // A configuration may lack this set of colours.
  const colors = globalTheme[useIsDark() ? 'dark' : 'light'];
  return <ThemeContext value={createTheme(colors ?? PLAIN_COLORS)}>{children}</ThemeContext>;
}

export const useKitTheme = () => use(ThemeContext);
