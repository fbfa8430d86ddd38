/**
 * Not everybody can drag. A button beside something that can be dragged offers the same as an action of its own, for
 * screen readers on phones.
 */
export const offering = (label: string, act: () => void) => ({
  accessibilityActions: [{ name: label, label }],
  onAccessibilityAction: act,
});
