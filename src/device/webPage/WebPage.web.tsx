import { useState } from 'react';

import { isOutsideAddress } from '@/device/links/allowed';
import type { WebPageComponent, WebPageProps } from './types';

/** The page may work as usual, but never take this one away, nor reach into it where both come from one place. */
function freedomOf(url: string) {
  const isOurs = new URL(url, window.location.href).origin === window.location.origin;
  return `allow-scripts allow-forms allow-popups${isOurs ? '' : ' allow-same-origin'}`;
}

export function WebPage({ url, title }: WebPageProps) {
  // Until it is there the screen's own ground shows: in the dark a white one would flash.
  const [isLoaded, setLoaded] = useState(false);
  if (!isOutsideAddress(url)) return null;
  return (
    <iframe
      src={url}
      title={title}
      sandbox={freedomOf(url)}
      onLoad={() => setLoaded(true)}
      style={{ flex: 1, width: '100%', border: 0, backgroundColor: isLoaded ? 'white' : undefined }}
    />
  );
}

WebPage satisfies WebPageComponent;
