import type { Screen } from './createScreen';
import { measuring } from './measuring';
import { textIn, type ViewNode } from './ViewNode';

const DISCONNECTED = 1;
const PRECEDING = 2;
const FOLLOWING = 4;

/** Answers what the toolkit's elements ask about a view. */
export function domModule(screen: Screen) {
  const measures = measuring(screen);
  const order = (view: ViewNode) => [...screen.tags()].indexOf(view.tag);
  const sizeOf = (view: ViewNode) => measures.getBoundingClientRect(view).slice(2);

  return {
    ...measures,
    isConnected: (view: ViewNode) => screen.find(view.tag) !== undefined,
    getParentNode: (view: ViewNode) => screen.find(view.tag)?.parent?.instance ?? null,
    getChildNodes: (view: ViewNode) =>
      screen.find(view.tag)?.view.children.map(({ instance }) => instance) ?? [],
    compareDocumentPosition(view: ViewNode, other: ViewNode) {
      if (view.tag === other.tag) return 0;
      if (!screen.find(view.tag) || !screen.find(other.tag)) return DISCONNECTED;
      return order(other) < order(view) ? PRECEDING : FOLLOWING;
    },
    getTagName: ({ kind }: ViewNode) => `RN:${kind}`,
    getTextContent: textIn,
    getInnerSize: sizeOf,
    getScrollSize: sizeOf,
    getScrollPosition: () => [0, 0],
    getBorderWidth: () => [0, 0, 0, 0],
    setNativeProps() {},
    linkRootNode: () => screen.root(),
  };
}
