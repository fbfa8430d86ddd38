import { getEndpoint } from './core/endpoint';

export type FileSize = 'small' | 'medium' | 'large' | 'full';

/** The only place that makes addresses of social files. Keep ids, never addresses. */
export function socialFileAddress(fileId?: string, size?: FileSize) {
  const endpoint = getEndpoint();
  if (!fileId || !endpoint) return undefined;
  return `${endpoint.http}/files/${encodeURIComponent(fileId)}${size ? `?size=${size}` : ''}`;
}
