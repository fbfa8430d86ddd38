import { createNavigationContainerRef } from '@react-navigation/native';

import type { RootParams } from './routes';

/** The way to navigate from outside a screen: providers, dialogs, links. */
export const navigationRef = createNavigationContainerRef<RootParams>();

/** Replaces everything that is open by one root route. Nothing happens while no navigator is on screen. */
export function resetTo<Name extends keyof RootParams>(name: Name, params?: RootParams[Name]) {
  if (navigationRef.isReady()) navigationRef.resetRoot({ index: 0, routes: [{ name, params }] });
}

/** Opens the member's home and leaves no way back to what was open: the end of a sign-in or an onboarding. */
export const enterShell = () => resetTo('RedesignPreview');
