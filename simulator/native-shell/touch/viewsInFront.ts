import { isRecord } from '../engine/values';
import type { ViewNode } from '../views/ViewNode';

/** Kinds of screens. On iOS, one that lies over another has its own kind. */
const SCREENS = new Set(['RNSScreen', 'RNSModalScreen']);
const WINDOW = 'ModalHostView';
const ON_SCREEN = 2;

const UNSPOKEN_PROPS: [string, unknown][] = [
  ['accessibilityElementsHidden', true],
  ['importantForAccessibility', 'no-hide-descendants'],
  ['aria-hidden', true],
];

const isOutOfSight = ({ props }: ViewNode) => props.display === 'none';

/** Whether a screen reader ignores the view, with all that lies in it. */
export function isHidden(view: ViewNode): boolean {
  return isOutOfSight(view) || UNSPOKEN_PROPS.some(([name, value]) => view.props[name] === value);
}

/** The children in front: only the topmost screen of a stack, and only the open tab. */
export function childrenInFront({ kind, children }: ViewNode): readonly ViewNode[] {
  const screens = children.filter((child) => SCREENS.has(child.kind));
  if (kind === 'RNSScreenStack') return screens.slice(-1);
  return children.filter(
    (child) => !SCREENS.has(child.kind) || Number(child.props.activityState) === ON_SCREEN,
  );
}

type IsLeftOut = (view: ViewNode) => boolean;

function* walk(view: ViewNode, isLeftOut: IsLeftOut): Generator<ViewNode> {
  // The application draws its headers itself, and hides those of the system.
  if (isLeftOut(view) || view.kind === 'RNSScreenStackHeaderConfig') return;
  yield view;
  for (const child of childrenInFront(view)) yield* walk(child, isLeftOut);
}

/** The open window that covers the rest, or all that the phone shows. */
export const windowInFront = (root: ViewNode): ViewNode =>
  [...walk(root, isOutOfSight)].findLast(({ kind }) => kind === WINDOW) ?? root;

/** The views that a person can reach and a screen reader reads, in its order. */
export const viewsInFront = (root: ViewNode) => [...walk(windowInFront(root), isHidden)];

/** The views that a person can see, including those that no screen reader mentions. */
export const viewsInSight = (root: ViewNode) => [...walk(windowInFront(root), isOutOfSight)];

export function isDisabled({ props }: ViewNode): boolean {
  const state = props.accessibilityState;
  return (
    props.enabled === false ||
    props.editable === false ||
    (isRecord(state) && state.disabled === true)
  );
}
