import type { NavigationState, PartialState } from '@react-navigation/native';

import { rootRoutes } from './rootRoutes';

/*
 * Addresses of the browser: a route's name, and after a slash the name of a screen inside it (`/Settings`,
 * `/App/Library`). They hold names only, never a parameter: a note's text has no place in a history.
 */

type State = NavigationState | PartialState<NavigationState>;
type Route = State['routes'][number];

const open = (state: State) => state.routes.slice(0, (state.index ?? state.routes.length - 1) + 1).reverse();

function nestedName(route: Route, allowed: readonly string[] = []) {
  const params = route.params as { screen?: string } | undefined;
  const names = route.state ? open(route.state).map(({ name }) => name) : [params?.screen ?? allowed[0]];
  return names.find((name) => name && allowed.includes(name));
}

/** The address of what is open. Screens without one show that of the screen beneath them. */
export function addressOf(state: State | undefined) {
  for (const route of state ? open(state) : []) {
    const address = rootRoutes.find(({ name }) => name === route.name)?.address;
    const nested = [...(address?.nested ?? []), ...(address?.nestedForMembers ?? [])];
    if (address)
      return ['', route.name, nestedName(route, nested)].filter((part) => part !== undefined).join('/');
  }
  return '/';
}

/** A newcomer is signed in, and has their onboarding to finish first. */
export type Person = 'member' | 'newcomer' | 'visitor';

/**
 * What an address opens, with the way back beneath it. Nothing, and so the first screen, for unknown addresses
 * and for those that this person may not open.
 */
export function stateOf(path: string, who: Person): PartialState<NavigationState> | undefined {
  if (who === 'newcomer') return undefined;
  const [root, nested, ...rest] = path.split(/[?#]/)[0].split('/').filter(Boolean);
  const route = rootRoutes.find(({ name }) => name === root);
  const isOwn = route?.address?.for === who;
  if (!route || rest.length || (!isOwn && (who === 'visitor' || !nested))) return undefined;
  const inside: readonly string[] = (isOwn ? route.address?.nested : route.address?.nestedForMembers) ?? [];
  if (nested && !inside.includes(nested)) return undefined;
  const names = [...new Set([inside[0], nested])].filter((name) => name !== undefined);
  const state = nested ? { index: names.length - 1, routes: names.map((name) => ({ name })) } : undefined;
  // Until the inner navigator is loaded, only the parameters tell what will be open in it.
  const params = nested && names.length > 1 ? { screen: nested, initial: false } : undefined;
  const home = who === 'member' && root !== 'RedesignPreview' ? [{ name: 'RedesignPreview' }] : [];
  return { routes: [...home, { name: route.name, state, params }] };
}
