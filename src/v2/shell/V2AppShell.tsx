import { StatusBar } from 'expo-status-bar';

import { LevelProvider } from '@/providers/LevelProvider/LevelProvider';
import { useV2ColorScheme } from '@/theme/colorScheme';
import { V2AppShellInner } from './V2AppShellInner';

/** The redesigned interface: one screen without a navigator, in which a signed-in member lands. */
export default function V2AppShell() {
  const scheme = useV2ColorScheme();
  return (
    <LevelProvider>
      <StatusBar style={scheme === 'light' ? 'dark' : 'light'} />
      <V2AppShellInner />
    </LevelProvider>
  );
}
