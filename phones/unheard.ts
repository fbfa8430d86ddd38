type Node = { type: string; props: Record<string, unknown>; children: Tree };
type Tree = null | string | Node | Tree[];

/** All views from here on that aren't hidden from a screen reader. */
function viewsOf(tree: Tree): Node[] {
  if (!tree || typeof tree === 'string') return [];
  if (Array.isArray(tree)) return tree.flatMap(viewsOf);
  return tree.props['aria-hidden'] ? [] : [tree, ...viewsOf(tree.children)];
}

const nameOf = ({ props }: Node) => props['aria-label'] ?? props.accessibilityLabel;
const isElement = ({ type, props }: Node) =>
  !!props.accessible || /^(Text|TextInput|ActivityIndicator)$/.test(type);

/** What VoiceOver passes over: a named view that is no element and holds none, and buttons inside of an element. */
export function unheard(tree: unknown): unknown[] {
  const views = viewsOf(tree as Tree);
  const elements = views.filter(({ props }) => props.accessible);
  const partsOfElements = new Set(elements.flatMap(({ children }) => viewsOf(children)));
  const isPassedOver = (view: Node) =>
    partsOfElements.has(view)
      ? view.props.accessible && view.props.onClick
      : nameOf(view) && !viewsOf(view).some(isElement);
  return views.filter(isPassedOver).map((view) => nameOf(view) ?? view.type);
}
