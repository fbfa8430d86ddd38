/*
 * Hands identity, links, consent and events to Branch if the project has a key for it, and
 * otherwise to the recorded service. The library is loaded by the first call that needs it.
 */
import { ProjectConfig } from '@/projectConfig';
import { recordedLinkService } from './recorded';
import type { LinkService, ListenForServiceLinks } from './types';

const { apiKey } = ProjectConfig.branch;
const client = () => import('react-native-branch');

export const linkService: LinkService = apiKey
  ? {
      setIdentity: async (userId) => (await client()).default.setIdentity(userId),
      logOut: async () => (await client()).default.logout(),
      open: async (address) => (await client()).default.openURL(address),
      setConsent: async (permission, isGiven) => {
        const { default: branch } = await client();
        branch.handleATTAuthorizationStatus(permission as never);
        branch.setConsumerProtectionAttributionLevel(isGiven ? 'FULL' : 'REDUCED');
      },
      logEvent: async (name) => {
        const { BranchEvent } = await client();
        await new BranchEvent(name).logEvent();
      },
    }
  : recordedLinkService;

export const listenForServiceLinks: ListenForServiceLinks = (listener) => {
  if (!apiKey) return () => {};
  let released = false;
  let release: (() => void) | undefined;
  // Loading takes time, and the caller may end the listening before it is done. `released` then
  // prevents a subscription that nobody could end; later on `release` ends the one that exists.
  void client().then(({ default: branch }) => {
    if (!released) release = branch.subscribe(listener);
  });
  return () => {
    released = true;
    release?.();
  };
};
