import type { Node, Yoga } from 'yoga-layout/asmjs-sync';

type Length = number | `${number}%`;
type Apply = (node: Node, value: unknown) => void;

const isLength = (value: unknown): value is Length =>
  typeof value === 'number' || (typeof value === 'string' && /^-?[\d.]+%$/.test(value));
const isLengthOrAuto = (value: unknown): value is Length | 'auto' =>
  value === 'auto' || isLength(value);
const isNumber = (value: unknown): value is number => typeof value === 'number';

/** Tells the layout engine of each style that affects places or sizes. */
export function createStyleTable(yoga: Yoga): Map<string, Apply> {
  const table = new Map<string, Apply>();

  function add<Value>(
    names: string,
    isValue: (value: unknown) => value is Value,
    apply: (node: Node, value: Value) => unknown,
  ) {
    for (const name of names.split(' ')) {
      table.set(name, (node, value) => {
        if (isValue(value)) apply(node, value);
      });
    }
  }

  function addChoice(
    name: string,
    choices: Record<string, number>,
    apply: (node: Node, choice: number) => unknown,
  ) {
    table.set(name, (node, value) => {
      const choice = choices[String(value)];
      if (choice !== undefined) apply(node, choice);
    });
  }

  // Edges from the general to the particular, as the later one wins.
  const edges = [
    ['', 'All', yoga.EDGE_ALL],
    ['Vertical Block', 'Vertical', yoga.EDGE_VERTICAL],
    ['Horizontal Inline', 'Horizontal', yoga.EDGE_HORIZONTAL],
    ['Top BlockStart', 'Top', yoga.EDGE_TOP],
    ['Bottom BlockEnd', 'Bottom', yoga.EDGE_BOTTOM],
    ['Left', 'Left', yoga.EDGE_LEFT],
    ['Right', 'Right', yoga.EDGE_RIGHT],
    ['Start InlineStart', 'Start', yoga.EDGE_START],
    ['End InlineEnd', 'End', yoga.EDGE_END],
  ] as const;
  for (const [suffixes, , edge] of edges) {
    for (const suffix of suffixes.split(' ')) {
      add(`margin${suffix}`, isLengthOrAuto, (node, value) => node.setMargin(edge, value));
      add(`padding${suffix}`, isLength, (node, value) => node.setPadding(edge, value));
      add(`border${suffix}Width`, isNumber, (node, value) => node.setBorder(edge, value));
      add(`inset${suffix}`, isLength, (node, value) => node.setPosition(edge, value));
      const plain = suffix.toLowerCase();
      if (['top', 'bottom', 'left', 'right', 'start', 'end'].includes(plain)) {
        add(plain, isLength, (node, value) => node.setPosition(edge, value));
      }
    }
  }

  add('width', isLengthOrAuto, (node, value) => node.setWidth(value));
  add('height', isLengthOrAuto, (node, value) => node.setHeight(value));
  add('minWidth', isLength, (node, value) => node.setMinWidth(value));
  add('minHeight', isLength, (node, value) => node.setMinHeight(value));
  add('maxWidth', isLength, (node, value) => node.setMaxWidth(value));
  add('maxHeight', isLength, (node, value) => node.setMaxHeight(value));
  add('aspectRatio', isNumber, (node, value) => node.setAspectRatio(value));
  add('flex', isNumber, (node, value) => node.setFlex(value));
  add('flexGrow', isNumber, (node, value) => node.setFlexGrow(value));
  add('flexShrink', isNumber, (node, value) => node.setFlexShrink(value));
  add('flexBasis', isLengthOrAuto, (node, value) => node.setFlexBasis(value));
  add('gap', isNumber, (node, value) => node.setGap(yoga.GUTTER_ALL, value));
  add('rowGap', isNumber, (node, value) => node.setGap(yoga.GUTTER_ROW, value));
  add('columnGap', isNumber, (node, value) => node.setGap(yoga.GUTTER_COLUMN, value));

  const alignments = {
    auto: yoga.ALIGN_AUTO,
    'flex-start': yoga.ALIGN_FLEX_START,
    center: yoga.ALIGN_CENTER,
    'flex-end': yoga.ALIGN_FLEX_END,
    stretch: yoga.ALIGN_STRETCH,
    baseline: yoga.ALIGN_BASELINE,
    'space-between': yoga.ALIGN_SPACE_BETWEEN,
    'space-around': yoga.ALIGN_SPACE_AROUND,
  };
  addChoice('alignItems', alignments, (node, choice) => node.setAlignItems(choice));
  addChoice('alignSelf', alignments, (node, choice) => node.setAlignSelf(choice));
  addChoice('alignContent', alignments, (node, choice) => node.setAlignContent(choice));

  const justifications = {
    'flex-start': yoga.JUSTIFY_FLEX_START,
    center: yoga.JUSTIFY_CENTER,
    'flex-end': yoga.JUSTIFY_FLEX_END,
    'space-between': yoga.JUSTIFY_SPACE_BETWEEN,
    'space-around': yoga.JUSTIFY_SPACE_AROUND,
    'space-evenly': yoga.JUSTIFY_SPACE_EVENLY,
  };
  addChoice('justifyContent', justifications, (node, choice) => node.setJustifyContent(choice));

  const directions = {
    row: yoga.FLEX_DIRECTION_ROW,
    'row-reverse': yoga.FLEX_DIRECTION_ROW_REVERSE,
    column: yoga.FLEX_DIRECTION_COLUMN,
    'column-reverse': yoga.FLEX_DIRECTION_COLUMN_REVERSE,
  };
  addChoice('flexDirection', directions, (node, choice) => node.setFlexDirection(choice));

  const wraps = {
    nowrap: yoga.WRAP_NO_WRAP,
    wrap: yoga.WRAP_WRAP,
    'wrap-reverse': yoga.WRAP_WRAP_REVERSE,
  };
  addChoice('flexWrap', wraps, (node, choice) => node.setFlexWrap(choice));

  const positions = {
    absolute: yoga.POSITION_TYPE_ABSOLUTE,
    relative: yoga.POSITION_TYPE_RELATIVE,
    static: yoga.POSITION_TYPE_STATIC,
  };
  addChoice('position', positions, (node, choice) => node.setPositionType(choice));

  const displays = { flex: yoga.DISPLAY_FLEX, none: yoga.DISPLAY_NONE };
  addChoice('display', displays, (node, choice) => node.setDisplay(choice));

  const overflows = {
    visible: yoga.OVERFLOW_VISIBLE,
    hidden: yoga.OVERFLOW_HIDDEN,
    scroll: yoga.OVERFLOW_SCROLL,
  };
  addChoice('overflow', overflows, (node, choice) => node.setOverflow(choice));

  return table;
}
