import type { TextProps } from 'react-native';

import { useAnnounced } from '@/device/announce/useAnnounced';
import { FilledText } from './FilledText';

type Props = Omit<TextProps, 'children'> & { children?: string };

/**
 * Tells what happened, or failed: a screen reader reads it out when it appears and whenever it changes. Browsers only
 * do so if the empty text was on the page before. For a failure that appears together with its text, add
 * `role="alert"`.
 */
export function LiveText({ children, ...text }: Props) {
  useAnnounced(children);
  return (
    <FilledText aria-live="polite" {...text}>
      {children}
    </FilledText>
  );
}
