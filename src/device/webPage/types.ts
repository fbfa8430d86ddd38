import type { ComponentType } from 'react';

export type WebPageProps = { url: string; title: string };

/** A web page that fills its place. Pages that are no web address show nothing. */
export type WebPageComponent = ComponentType<WebPageProps>;
