import { toText } from '../engine/values';
import type { ViewNode } from '../views/ViewNode';
import { childrenInFront } from './viewsInFront';

/** Props that give a plain view a native one, with all that lies in it. */
const HOLDING =
  /^(accessib(le|ility(ElementsHidden|LiveRegion|Order|ViewIsModal))|cursor|elevation|filter|importantForAccessibility|isolation|mixBlendMode|nativeID|on(Click|.*Pointer|.*Responder|Touch).*|overflow|removeClippedSubviews|shadowColor|transform)$/;
/** Props that give it one behind what lies in it. */
const DRAWN =
  /^(backgroundColor|border\w*Width|boxShadow|experimental_backgroundImage|focusable|native(Back|Fore)groundAndroid|needsOffscreenAlphaCompositing|outlineWidth|renderToHardwareTextureAndroid|screenReaderFocusable|testID)$/;
/** Values that stand for a prop's absence. */
const UNSET = new Set<unknown>([
  undefined,
  null,
  false,
  0,
  '',
  'auto',
  'none',
  'normal',
  'visible',
]);

const has = ({ props }: ViewNode, names: RegExp) =>
  Object.entries(props).some(([name, value]) => names.test(name) && !UNSET.has(value));

function holdsViews(view: ViewNode): boolean {
  const { collapsable, opacity, pointerEvents, zIndex } = view.props;
  return (
    view.kind !== 'RCTView' ||
    collapsable === false ||
    (opacity ?? 1) !== 1 ||
    typeof zIndex === 'number' ||
    /^(none|box-only)$/.test(toText(pointerEvents)) ||
    has(view, HOLDING)
  );
}

const heightOf = ({ props }: ViewNode) => Number(props.zIndex ?? 0);

function arrange(view: ViewNode): ViewNode[] {
  return childrenInFront(view)
    .flatMap((child) => {
      if (holdsViews(child)) return [child];
      const inner = arrange(child);
      return has(child, DRAWN) ? [{ ...child, children: [] }, ...inner] : inner;
    })
    .sort((one, other) => heightOf(one) - heightOf(other));
}

/** What was found for each view, as a finger asks for the same ones again and again. */
const known = new WeakMap<ViewNode, readonly ViewNode[]>();

/**
 * The native views in a view, from the front to the back. A phone has none for a plain view that only
 * arranges others.
 */
export function layersIn(view: ViewNode): readonly ViewNode[] {
  const layers = known.get(view) ?? arrange(view).reverse();
  known.set(view, layers);
  return layers;
}
