import { isOutsideAddress } from '@/device/links/allowed';
import type { WebPageComponent, WebPageProps } from '@/device/webPage/types';

export function WebPage({ url, title }: WebPageProps) {
  if (!isOutsideAddress(url)) return null;
  return (
    <iframe
      src={url}
      title={title}
      // The page may work as usual, but never take this one away.
      sandbox="allow-scripts allow-same-origin allow-forms allow-popups"
      style={{ flex: 1, width: '100%', border: 0, backgroundColor: 'white' }}
    />
  );
}

WebPage satisfies WebPageComponent;
