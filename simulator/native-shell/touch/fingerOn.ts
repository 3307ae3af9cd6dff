import { simulatedPhone } from '#simulator/phone';

import { toText } from '../engine/values';
import type { Screen } from '../views/createScreen';
import type { Frame, ViewNode } from '../views/ViewNode';
import { layersIn } from './layersIn';
import { windowInFront } from './viewsInFront';

interface Place {
  x: number;
  y: number;
}

const SCROLLING = /ScrollView$/;

const contains = ({ left, top, width, height }: Frame, { x, y }: Place) =>
  x >= left && x < left + width && y >= top && y < top + height;

/** What a finger touches, and where in that view it lies. */
interface Touched {
  view: ViewNode;
  locationX: number;
  locationY: number;
}

/**
 * Finds what is in front at a place on the screen, by the rules of the phone's system. Animations count
 * as finished.
 */
function findTouched(
  screen: Screen,
  window: ViewNode,
  place: Place,
  scrolled: ReadonlyMap<number, Place>,
): Touched | undefined {
  const isAndroid = simulatedPhone.platform.current().name === 'android';

  function find(view: ViewNode, { x, y }: Place): Touched | undefined {
    const { tag, kind, props } = view;
    const frame = screen.frameOf(tag);
    // Android's texts know no `pointerEvents`.
    const takes = isAndroid && kind === 'RCTText' ? '' : toText(props.pointerEvents);
    if (!frame || takes === 'none' || props.display === 'none') return undefined;

    const isInside = contains(frame, { x, y });
    const isCutOff = SCROLLING.test(kind) || /hidden|scroll/.test(toText(props.overflow));
    if (!isInside && isCutOff) return undefined;

    const { x: right, y: down } = scrolled.get(tag) ?? { x: 0, y: 0 };
    const inner = takes === 'box-only' ? [] : layersIn(view);
    for (const child of inner) {
      const touched = find(child, { x: x + right, y: y + down });
      if (touched) return touched;
    }
    if (!isInside || takes === 'box-none') return undefined;
    return { view, locationX: x - frame.left, locationY: y - frame.top };
  }

  return find(window, place);
}

/** How far to scroll to have that place in the middle of what shows it. */
const scrollFor = (place: number, shown: number, content: number) =>
  Math.max(0, Math.min(place - shown / 2, content - shown));

/** A part of a view's width and height, from 0 to 1. */
const MIDDLE: Place = { x: 0.5, y: 0.5 };

/** Puts a finger on a part of the view, after scrolling to it. */
export function fingerOn(screen: Screen, view: ViewNode, part = MIDDLE) {
  const parentOf = ({ tag }: ViewNode) => screen.find(tag)?.parent;
  // A link is a part of a text, which has a place.
  let drawn: ViewNode | undefined = view;
  while (drawn && !screen.frameOf(drawn.tag)) drawn = parentOf(drawn);
  const frame = drawn && screen.frameOf(drawn.tag);
  if (!frame) return undefined;

  const place = { x: frame.left + frame.width * part.x, y: frame.top + frame.height * part.y };
  const window = windowInFront(screen.root());
  const scrolled = new Map<number, Place>();
  for (let around = parentOf(view); around && around !== window; around = parentOf(around)) {
    const shown = SCROLLING.test(around.kind) && screen.frameOf(around.tag);
    const content = screen.frameOf(around.children.at(-1)?.tag ?? 0);
    if (!shown || !content) continue;
    const x = scrollFor(place.x - shown.left, shown.width, content.width);
    const y = scrollFor(place.y - shown.top, shown.height, content.height);
    scrolled.set(around.tag, { x, y });
    place.x -= x;
    place.y -= y;
  }

  const touched = findTouched(screen, window, place, scrolled);
  let around = touched?.view;
  while (around && around.tag !== drawn?.tag) around = parentOf(around);
  return { pageX: place.x, pageY: place.y, touched, isOnView: around !== undefined };
}
