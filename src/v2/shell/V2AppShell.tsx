import { useIsFocused } from '@react-navigation/native';

import { StatusBar } from '@/device/statusBar/StatusBar';
import { LevelProvider } from '@/providers/LevelProvider/LevelProvider';
import { useV2ColorScheme } from '@/theme/colorScheme';
import { V2_PALETTES } from '@/v2/theme/palettes';
import { V2AppShellInner } from './V2AppShellInner';

/** The redesigned interface: one screen without a navigator, in which a signed-in member lands. */
export default function V2AppShell() {
  const scheme = useV2ColorScheme();
  // An older screen may cover the shell. Those are always dark, so the status bar then isn't set here.
  const isFocused = useIsFocused();
  return (
    <LevelProvider>
      {isFocused && <StatusBar scheme={scheme} ground={V2_PALETTES[scheme].screenBg} />}
      <V2AppShellInner />
    </LevelProvider>
  );
}
