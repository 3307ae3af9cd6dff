import { toText } from '../engine/Realm';
import { textIn, type ViewNode, viewsIn } from '../views/ViewNode';

/** Controls that the system draws. The others are views that answer a tap. */
const ROLES_BY_KIND: [RegExp, string][] = [
  [/TextInput/, 'textbox'],
  [/Switch$/, 'switch'],
  [/^RNCSlider$/, 'slider'],
  [/^RNC(Android(Dialog|Dropdown))?Picker$/, 'picker'],
  [/^RNDateTimePicker$/, 'datepicker'],
];

/** What it is to a screen reader. Nothing, for what is no control. */
export function roleOf({ kind, props }: ViewNode): string | undefined {
  const role = props.role ?? props.accessibilityRole;
  const drawnBySystem = ROLES_BY_KIND.find(([kinds]) => kinds.test(kind))?.[1];
  if (drawnBySystem) return drawnBySystem;
  if (!props.onClick || props.accessible === false) return undefined;
  return typeof role === 'string' && role !== 'none' ? role : 'button';
}

const LABELS = ['accessibilityLabel', 'aria-label', 'placeholder'];

/** What a screen reader calls it. */
export function nameOf(view: ViewNode): string {
  const label = LABELS.map((name) => view.props[name]).find(
    (value) => typeof value === 'string' && value !== '',
  );
  if (typeof label === 'string') return label;
  return [...viewsIn(view)]
    .filter(
      ({ kind, props }) =>
        kind === 'RCTText' || (props.accessibilityLabel && view.props.accessible),
    )
    .map((inner) => toText(inner.props.accessibilityLabel) || textIn(inner))
    .filter(Boolean)
    .join(' ');
}
