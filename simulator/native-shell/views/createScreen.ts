import type { Frame, ViewNode } from './ViewNode';

export interface ShownView {
  view: ViewNode;
  parent: ViewNode | undefined;
}

/** Works out where each view lies, by its tag. */
export type LayOut = (root: ViewNode) => Map<number, Frame>;

/** All views on the screen, by their tags. */
export type ShownViews = ReadonlyMap<number, ShownView>;

type Listener = (shown: ShownViews, before: ShownViews) => void;

/** What the phone draws at present. */
export interface Screen {
  root(): ViewNode;
  show(children: readonly ViewNode[]): void;
  /** The latest version of a view, while it is on the screen. */
  find(tag: number): ShownView | undefined;
  /**
   * The view's place. Undefined for views that aren't in the layout, such as a text's inner parts.
   */
  frameOf(tag: number): Frame | undefined;
  /** All views on the screen, from the outside in and from the back to the front. */
  tags(): Iterable<number>;
  onChange(listener: Listener): void;
}

export const ROOT_TAG = 1;

function collect(view: ViewNode, parent: ViewNode | undefined, all: Map<number, ShownView>) {
  all.set(view.tag, { view, parent });
  for (const child of view.children) collect(child, view, all);
  return all;
}

export function createScreen(layOut: LayOut): Screen {
  const listeners: Listener[] = [];
  let root: ViewNode = {
    tag: ROOT_TAG,
    kind: 'RootView',
    props: {},
    children: [],
    instance: null,
  };
  let shown = collect(root, undefined, new Map());
  /**
   * The views' places, calculated only on request: an application redraws more often than it
   * measures.
   */
  let frames: Map<number, Frame> | undefined;

  return {
    root: () => root,
    find: (tag) => shown.get(tag),
    tags: () => shown.keys(),
    frameOf: (tag) => (frames ??= layOut(root)).get(tag),
    onChange: (listener) => void listeners.push(listener),

    show(children) {
      const before = shown;
      root = { ...root, children };
      shown = collect(root, undefined, new Map());
      frames = undefined;
      for (const listener of listeners) listener(shown, before);
    },
  };
}
