import { toText } from '../engine/values';
import { isText, textIn, type ViewNode } from '../views/ViewNode';
import { isHidden } from './viewsInFront';

/** Controls that the system draws. The others are views that answer a tap. */
const ROLES_BY_KIND: [RegExp, string][] = [
  [/TextInput/, 'textbox'],
  [/Switch$/, 'switch'],
  [/^RNCSlider$/, 'slider'],
  [/^RNC(Android(Dialog|Dropdown))?Picker$/, 'picker'],
  [/^RNDateTimePicker$/, 'datepicker'],
];

/** The view's role for a screen reader. Undefined if it is no control. */
export function roleOf({ kind, props }: ViewNode): string | undefined {
  const role = props.role ?? props.accessibilityRole;
  const drawnBySystem = ROLES_BY_KIND.find(([kinds]) => kinds.test(kind))?.[1];
  if (drawnBySystem) return drawnBySystem;
  if (!props.onClick || props.accessible === false) return undefined;
  return typeof role === 'string' && role !== 'none' ? role : 'button';
}

const LABELS = ['accessibilityLabel', 'aria-label', 'placeholder'];

/** The view's name for a screen reader: its own label, or else all texts in it. */
export function nameOf(view: ViewNode): string {
  const label = LABELS.map((name) => toText(view.props[name])).find((text) => text !== '');
  if (label !== undefined) return label;
  if (isText(view)) return textIn(view);

  const inner = view.children.filter((child) => !isHidden(child)).map(nameOf);
  return inner.filter(Boolean).join(' ');
}
