import { useEffect } from 'react';

import { announce } from '.';

/** Announces a text as it appears, and whenever it changes. */
export const useAnnounced = (text?: string) =>
  useEffect(() => {
    if (text) announce(text);
  }, [text]);
