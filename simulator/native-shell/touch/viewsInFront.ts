import { isRecord } from '../engine/Realm';
import type { ViewNode } from '../views/ViewNode';

/** On iOS, what lies over another screen has a kind of its own. */
const SCREENS = new Set(['RNSScreen', 'RNSModalScreen']);
const WINDOW = 'RCTModalHostView';
const ON_SCREEN = 2;

const HIDDEN_PROPS: [string, unknown][] = [
  ['display', 'none'],
  ['accessibilityElementsHidden', true],
  ['importantForAccessibility', 'no-hide-descendants'],
  ['aria-hidden', true],
];

/** From a screen reader, if not from sight. */
export function isHidden({ props }: ViewNode): boolean {
  return HIDDEN_PROPS.some(([name, value]) => props[name] === value);
}

/** Only the topmost screen of a stack, and only the open tab. */
function childrenInFront({ kind, children }: ViewNode): readonly ViewNode[] {
  const screens = children.filter((child) => SCREENS.has(child.kind));
  if (kind === 'RNSScreenStack') return screens.slice(-1);
  return children.filter(
    (child) => !SCREENS.has(child.kind) || Number(child.props.activityState) === ON_SCREEN,
  );
}

function* walk(view: ViewNode): Generator<ViewNode> {
  // The application draws its headers itself, and hides those of the system.
  if (isHidden(view) || view.kind === 'RNSScreenStackHeaderConfig') return;
  yield view;
  for (const child of childrenInFront(view)) yield* walk(child);
}

/** What a person can reach and a screen reader reads, in its order. An open window covers the rest. */
export function viewsInFront(root: ViewNode): ViewNode[] {
  const views = [...walk(root)];
  const window = views.findLast(({ kind }) => kind === WINDOW);
  return window ? [...walk(window)] : views;
}

export function isDisabled({ props }: ViewNode): boolean {
  const state = props.accessibilityState;
  return (
    props.enabled === false ||
    props.editable === false ||
    (isRecord(state) && state.disabled === true)
  );
}
