import { toText } from '../engine/values';
import { nameOf, roleOf } from '../touch/describeControl';
import { fingerOn } from '../touch/fingerOn';
import { viewsInFront, viewsInSight } from '../touch/viewsInFront';
import type { Screen } from '../views/createScreen';
import { isText, textIn, type ViewNode, viewsIn } from '../views/ViewNode';
import { describeUnfit, findUnfit } from './Annotation';
import type { NativeInterfaces } from './createExaminer';
import { findStretched } from './findStretched';
import { findSwipe } from './findSwipe';

export interface Finding {
  view: ViewNode;
  /** What would be wrong with the view on a phone. */
  fault: string;
}

/** System fonts, which are named by their style alone. */
const SYSTEM_FONTS = /^(System|sans-serif(-\w+)*|monospace|serif)$/;
const CLIPPED = new Set(['hidden', 'scroll']);

function findStrayText(view: ViewNode): string | undefined {
  const stray = isText(view) ? undefined : view.children.find(({ kind }) => kind === 'RCTRawText');
  return stray && `The text "${textIn(stray)}" lies outside a Text: a phone can't draw it.`;
}

function findMissingFont({ props }: ViewNode, { fonts }: NativeInterfaces): string | undefined {
  const font = toText(props.fontFamily);
  if (font === '' || fonts.includes(font) || SYSTEM_FONTS.test(font)) return undefined;
  return `The font "${font}" isn't linked: a phone shows another.`;
}

/** On a phone, the line height of one part holds for the whole text, and cuts off larger ones. */
function findPartLineHeight(view: ViewNode): string | undefined {
  return view.kind === 'RCTVirtualText' && Number(view.props.lineHeight) > 0
    ? `"${textIn(view)}" has a line height of its own within another text: leave it out.`
    : undefined;
}

function findWrongProp({ kind, props }: ViewNode, { views }: NativeInterfaces): string | undefined {
  const given = views[kind]?.filter(({ name }) => name in props) ?? [];
  const unfit = findUnfit(props, given);
  return unfit && describeUnfit(kind, unfit, props[unfit.name]);
}

function findNameless(view: ViewNode): string | undefined {
  const role = roleOf(view);
  return role && nameOf(view).trim() === ''
    ? `A ${role} has no name: a screen reader can't tell what it does.`
    : undefined;
}

/**
 * Finds a view without room. That includes one inside a view that cuts it off and has no room
 * itself.
 */
function findNoRoom(view: ViewNode, screen: Screen): string | undefined {
  const content = view.kind === 'RCTText' ? textIn(view).trim() : roleOf(view) && nameOf(view);
  if (!content) return undefined;

  for (
    let shown = screen.find(view.tag);
    shown;
    shown = shown.parent && screen.find(shown.parent.tag)
  ) {
    const isCutOff = shown.view === view || CLIPPED.has(toText(shown.view.props.overflow));
    const frame = screen.frameOf(shown.view.tag);
    if (isCutOff && frame && (frame.width < 1 || frame.height < 1)) {
      return `"${content}" has no room: nobody sees it.`;
    }
  }
  return undefined;
}

/** The parts of a control's height at which a finger should reach it. */
const TOUCHED_PARTS = [0.1, 0.5, 0.9];

/** Finds a control that a finger doesn't reach, if only at its upper or lower edge. */
function findOutOfReach(control: ViewNode, screen: Screen): Finding | undefined {
  if (!roleOf(control)) return undefined;
  for (const y of TOUCHED_PARTS) {
    const finger = fingerOn(screen, control, { x: 0.5, y });
    if (!finger || finger.isOnView) continue;
    const fault = `A finger doesn't reach "${nameOf(control)}"`;
    const cover = finger.touched?.view;
    return cover && ![...viewsIn(cover)].includes(control)
      ? { view: cover, fault: `${fault}: ${cover.kind} "${nameOf(cover)}" lies over it.` }
      : { view: control, fault: `${fault}, wherever the page is scrolled to.` };
  }
  return undefined;
}

/** On an iPhone, the offset of a refresh control adds to the distance that a finger has to pull. */
function findLongPull({ kind, props }: ViewNode): string | undefined {
  return kind === 'PullToRefreshView' && !props.refreshing && props.progressViewOffset
    ? 'A pull to refresh is longer than on other pages.'
    : undefined;
}

const describeStretched = (view: ViewNode) =>
  `A phone stretches "${nameOf(view)}", and a browser doesn't: leave out the view's \`flex\` or ` +
  '`flexGrow`, or give the view around it a fixed size.';

/** Finds what a phone would draw wrongly, or not at all. */
export function examineViews(screen: Screen, interfaces: NativeInterfaces): Finding[] {
  const root = screen.root();
  const spoken = new Set(viewsInFront(root));
  const stretched = findStretched(screen);

  return viewsInSight(root).flatMap((view) =>
    [
      findStrayText(view),
      findMissingFont(view, interfaces),
      findPartLineHeight(view),
      findWrongProp(view, interfaces),
      findNoRoom(view, screen),
      findLongPull(view),
      findSwipe(view),
      view === stretched ? describeStretched(view) : undefined,
      spoken.has(view) ? findNameless(view) : undefined,
    ]
      .map((fault) => fault && { view, fault })
      .concat(spoken.has(view) ? findOutOfReach(view, screen) : undefined)
      .flatMap((finding) => finding || []),
  );
}
