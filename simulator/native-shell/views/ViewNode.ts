import { isRecord, toText } from '../engine/values';

/** A view as the application has described it. It never changes: React makes a new one instead. */
export interface ViewNode {
  /** The view's number, which all its versions share. */
  readonly tag: number;
  /** The native name of this kind of view, such as "RCTText". */
  readonly kind: string;
  readonly props: Readonly<Record<string, unknown>>;
  readonly children: readonly ViewNode[];
  /** React's own handle, which it wants back with each event. */
  readonly instance: unknown;
}

/** A rectangle in points, from the screen's upper left corner. */
export interface Frame {
  left: number;
  top: number;
  width: number;
  height: number;
}

/** The view and all that lies in it, from the outside in. */
export function* viewsIn(view: ViewNode): Generator<ViewNode> {
  yield view;
  for (const child of view.children) yield* viewsIn(child);
}

/** Whether the view is one of React Native's texts, either a paragraph or a part of one. */
export const isText = ({ kind }: ViewNode): boolean => /^RCT(Virtual)?Text$/.test(kind);

/** The text that a person reads in the view. */
export function textIn(view: ViewNode): string {
  if (view.kind === 'RCTRawText') return toText(view.props.text);
  return view.children.map(textIn).join('');
}

/** The address of the picture or film that the view shows. */
export function addressOf({ props }: ViewNode): string {
  const source: unknown = Array.isArray(props.source)
    ? props.source[0]
    : (props.source ?? props.src);
  return isRecord(source) ? toText(source.uri) : '';
}
