import { lazy } from 'react';

/** Stands in for a screen that is still being made. */
export const comingSoon = (title: string) =>
  lazy(async () => {
    const { ComingSoonScreen } = await import('./ComingSoonScreen');
    return { default: () => <ComingSoonScreen title={title} /> };
  });
