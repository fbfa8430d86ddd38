import type { TextProps } from 'react-native';

import { useAnnounced } from '@/device/announce/useAnnounced';
import { BalancedText } from './BalancedText';

type Props = Omit<TextProps, 'children'> & { children?: string };

/**
 * What happened, or did not: a screen reader says it as it appears, and whenever it changes. Browsers only do so in an
 * area that was there before: a failure that comes with its words takes `role="alert"`, too.
 */
export function LiveText({ children, ...text }: Props) {
  useAnnounced(children);
  return (
    <BalancedText aria-live="polite" {...text}>
      {children}
    </BalancedText>
  );
}
