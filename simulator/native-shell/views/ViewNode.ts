import { isRecord, toText } from '../engine/values';

/** A view as the application has described it. It never changes: React makes a new one instead. */
export interface ViewNode {
  /** The same for all versions of one view. */
  readonly tag: number;
  /** What the native side calls this kind of view, such as "RCTText". */
  readonly kind: string;
  readonly props: Readonly<Record<string, unknown>>;
  readonly children: readonly ViewNode[];
  /** React's own handle, which it wants back with each event. */
  readonly instance: unknown;
}

/** In points, from the screen's upper left corner. */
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

/** Text of React Native's own, be it a paragraph or a part of one. */
export const isText = ({ kind }: ViewNode): boolean => /^RCT(Virtual)?Text$/.test(kind);

/** What a person reads there. */
export function textIn(view: ViewNode): string {
  if (view.kind === 'RCTRawText') return toText(view.props.text);
  return view.children.map(textIn).join('');
}

/** Where the picture or the film lies that it shows. */
export function addressOf({ props }: ViewNode): string {
  const source: unknown = Array.isArray(props.source)
    ? props.source[0]
    : (props.source ?? props.src);
  return isRecord(source) ? toText(source.uri) : '';
}
