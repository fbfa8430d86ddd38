import type { ComponentType } from 'react';

/**
 * Colours what the system shows around the page, for as long as it is drawn: on phones the signs in the status bar, in
 * the browser its own frame and the ground behind the page.
 */
export type StatusBarComponent = ComponentType<{ scheme: 'dark' | 'light'; ground: string }>;
