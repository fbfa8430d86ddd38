import type { ComponentType } from 'react';

export type HeaderIcon = ComponentType & { width?: number };

export type HeaderProps = {
  title?: string;
  TitleIcon?: ComponentType;
  navBackgroundColor?: string;
  hasBack?: boolean;
  hasSimpleBack?: boolean;
  hasBackAsDismiss?: boolean;
  onBack?: () => void;
  hasDismiss?: boolean;
  hasSimpleDismiss?: boolean;
  onDismiss?: () => void;
  onDetails?: () => void;
  onCustom?: () => void;
  CustomIcon?: HeaderIcon;
  /** What the custom button is called. */
  customLabel?: string;
};

export type HeaderButtonType =
  'back' | 'back-simple' | 'back-as-dismiss' | 'dismiss' | 'simpleDismiss' | 'details' | 'custom';

export const isRightNavigationButton = (type: string) =>
  ['dismiss', 'details', 'custom', 'simpleDismiss'].includes(type);

/** Which button stands at the left of a header: the first that applies. */
export function leftButton({
  hasSimpleBack,
  hasBackAsDismiss,
  hasBack,
  onBack,
}: HeaderProps): HeaderButtonType | undefined {
  if (hasSimpleBack) return 'back-simple';
  if (hasBackAsDismiss) return 'back-as-dismiss';
  return hasBack || onBack ? 'back' : undefined;
}

/** Which one stands at the right. */
export function rightButton(header: HeaderProps): HeaderButtonType | undefined {
  if (header.hasDismiss) return 'dismiss';
  if (header.hasSimpleDismiss) return 'simpleDismiss';
  if (header.onDetails) return 'details';
  return header.onCustom && header.CustomIcon ? 'custom' : undefined;
}

/** What a press runs. Left buttons and dismissals go back one screen unless they are told otherwise. */
export function pressOf(type: HeaderButtonType, header: HeaderProps, goBack: () => void) {
  if (type === 'details') return header.onDetails;
  if (type === 'custom') return header.onCustom;
  return (isRightNavigationButton(type) ? header.onDismiss : header.onBack) ?? goBack;
}
