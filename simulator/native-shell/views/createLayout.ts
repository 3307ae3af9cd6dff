import yoga, { type Node } from 'yoga-layout/asmjs-sync';

import { createStyleTable } from './applyStyle';
import type { LayOut } from './createScreen';
import { measureText } from './measureText';
import { type Frame, type ViewNode, viewsIn } from './ViewNode';

export interface WindowSize {
  width: number;
  height: number;
}

interface Size {
  width?: number;
  height?: number;
}

/** Views that the native side gives a size of their own. */
const OWN_SIZES: Record<string, Size> = {
  ActivityIndicatorView: { width: 20, height: 20 },
  AndroidProgressBar: { width: 36, height: 36 },
  AndroidSwitch: { width: 51, height: 31 },
  Switch: { width: 51, height: 31 },
  RNCPicker: { height: 216 },
  RNCAndroidDialogPicker: { height: 56 },
  RNDateTimePicker: { height: 216 },
  RNCSlider: { height: 40 },
};

const PARAGRAPH = 'RCTText';
const TEXT_INPUT = /^(AndroidTextInput|RCT(Single|Multi)lineTextInputView)$/;
const WINDOW = 'ModalHostView';
/** Views that the native side draws by itself, wherever the layout puts them. */
const DRAWN_OUTSIDE = /^RNSScreenStackHeader/;
const SHAPE = /^RNSVG(?!SvgView)/;
const INPUT_LINE_HEIGHT = 1.4;

/**
 * Calculates the places of views on a screen of that size, with the phone's own layout engine. React
 * Native has all of that engine's old faults switched on.
 */
export function createLayout(window: WindowSize, faults: number = yoga.ERRATA_ALL): LayOut {
  const styles = createStyleTable(yoga);
  const order = new Map([...styles.keys()].map((name, index) => [name, index]));
  const config = yoga.Config.create();
  config.setErrata(faults);

  function applyStyles(node: Node, { kind, props }: ViewNode) {
    const own = OWN_SIZES[kind];
    if (own?.width !== undefined) node.setMinWidth(own.width);
    if (own?.height !== undefined) node.setMinHeight(own.height);
    const named = Object.keys(props).filter((name) => order.has(name));
    named.sort((one, other) => (order.get(one) ?? 0) - (order.get(other) ?? 0));
    for (const name of named) styles.get(name)?.(node, props[name]);

    if (kind === WINDOW) {
      node.setPositionType(yoga.POSITION_TYPE_ABSOLUTE);
      node.setWidth(window.width);
      node.setHeight(window.height);
    }
  }

  function build(view: ViewNode, nodes: Map<ViewNode, Node>): Node {
    const kept = nodes.get(view);
    if (kept) return kept;

    const node = yoga.Node.create(config);
    nodes.set(view, node);
    applyStyles(node, view);

    if (view.kind === PARAGRAPH) {
      node.setMeasureFunc((width, mode) =>
        measureText(view, mode === yoga.MEASURE_MODE_UNDEFINED ? Infinity : width),
      );
      return node;
    }
    if (TEXT_INPUT.test(view.kind)) {
      const height = Number(view.props.fontSize ?? 14) * INPUT_LINE_HEIGHT;
      node.setMeasureFunc((width, mode) => ({
        width: mode === yoga.MEASURE_MODE_UNDEFINED ? 0 : width,
        height,
      }));
      return node;
    }

    for (const child of view.children) {
      if (DRAWN_OUTSIDE.test(child.kind) || SHAPE.test(child.kind)) continue;
      node.insertChild(build(child, nodes), node.getChildCount());
    }
    return node;
  }

  let latest = new Map<ViewNode, Node>();

  /**
   * Finds unchanged views, which keep their nodes in the layout engine with all that was
   * calculated.
   */
  function keepUnchanged(root: ViewNode): Map<ViewNode, Node> {
    const kept = new Map<ViewNode, Node>();
    function visit(view: ViewNode) {
      if (!latest.has(view)) view.children.forEach(visit);
      else for (const inner of viewsIn(view)) keep(inner);
    }
    function keep(view: ViewNode) {
      const node = latest.get(view);
      if (node) kept.set(view, node);
    }

    visit(root);
    for (const [view, node] of latest) if (!kept.has(view)) node.free();
    return kept;
  }

  return (root) => {
    latest = keepUnchanged(root);
    build(root, latest).calculateLayout(window.width, window.height, yoga.DIRECTION_LTR);
    const frames = new Map<number, Frame>();
    placeAll(root, latest, { left: 0, top: 0 }, frames);
    return frames;
  };
}

function placeAll(
  view: ViewNode,
  nodes: ReadonlyMap<ViewNode, Node>,
  origin: { left: number; top: number },
  frames: Map<number, Frame>,
) {
  const node = nodes.get(view);
  if (!node) return;
  const { left, top, width, height } = node.getComputedLayout();
  const frame =
    view.kind === WINDOW
      ? { left: 0, top: 0, width, height }
      : { left: origin.left + left, top: origin.top + top, width, height };
  frames.set(view.tag, frame);
  for (const child of view.children) placeAll(child, nodes, frame, frames);
}
