import { recordedLinkService } from './recorded';
import type { ListenForServiceLinks } from './types';

export const linkService = recordedLinkService;

/** In a browser links open pages, and the service has nothing to report. */
export const listenForServiceLinks: ListenForServiceLinks = () => () => {};
