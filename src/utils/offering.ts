/**
 * For a button beside which something else takes a drag: screen readers on phones offer that as an action of the button.
 */
export const offering = (label: string, act: () => void) => ({
  accessibilityActions: [{ name: label, label }],
  onAccessibilityAction: act,
});
