import type { ComponentType } from 'react';

/**
 * What the system shows around the page while this is there: on phones the signs of the status bar, in the browser the
 * colour of its own frame and of what lies behind the page.
 */
export type StatusBarComponent = ComponentType<{ scheme: 'dark' | 'light'; ground: string }>;
