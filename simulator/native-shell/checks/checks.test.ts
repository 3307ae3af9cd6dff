import { expect, test } from 'vitest';

import { createLayout } from '../views/createLayout';
import { createScreen } from '../views/createScreen';
import type { ViewNode } from '../views/ViewNode';
import { fits } from './Annotation';
import { examineViews } from './examineViews';

let latestTag = 1;

function draw(kind: string, props: object = {}, ...children: (ViewNode | string)[]): ViewNode {
  latestTag += 1;
  const tag = latestTag;
  const drawn = children.map((child) =>
    typeof child === 'string' ? draw('RCTRawText', { text: child }) : child,
  );
  return { tag, kind, props: { ...props }, children: drawn, instance: null };
}

const tappable = { accessible: true, onClick: true, width: 40, height: 40 };
const slider = { name: 'step', optional: true, typeAnnotation: { type: 'DoubleTypeAnnotation' } };

const button = { ...tappable, accessibilityLabel: 'Next' };
/** Something that lies over the upper left corner, where the button is. */
const over = { position: 'absolute', width: 40, height: 8 };

const flow = draw(
  'RNSScreen',
  { fullScreenSwipeEnabled: 'false' },
  draw('RNSScreenStack', {}, draw('RNSScreen', { gestureEnabled: false })),
);

function examine(view: ViewNode): string[] {
  const screen = createScreen(createLayout({ width: 390, height: 844 }));
  screen.show([view]);
  const fonts = ['IBMPlexSans_400Regular'];
  return examineViews(screen, { views: { RNCSlider: [slider] }, functions: {}, fonts }).map(
    ({ fault }) => fault,
  );
}

test('a page that a phone draws well has no faults', () => {
  const label = draw('RCTText', { fontFamily: 'IBMPlexSans_400Regular' }, 'Next');
  const page = draw(
    'RCTView',
    { flex: 1 },
    draw('RCTText', {}, 'Hello, ', draw('RCTVirtualText', { onClick: true, role: 'link' }, 'Maya')),
    draw('RCTView', tappable, label),
    draw('RNCSlider', { step: 0.5, accessibilityLabel: 'Height' }),
    draw('RCTView', { display: 'none' }, 'out of sight'),
    draw(
      'RCTScrollView',
      { height: 300, overflow: 'scroll' },
      draw('RCTView', {}, draw('RCTView', { height: 900 }), draw('RCTView', button)),
    ),
    // A phone has no native view for what only arranges others.
    draw('RCTView', { position: 'absolute', width: 390, height: 844 }),
    draw('RCTView', { ...over, height: 844, backgroundColor: 1, pointerEvents: 'none' }),
  );

  expect(examine(page)).toEqual([]);
});

test.for([
  ['outside a Text', draw('RCTView', {}, 'Hello')],
  ["isn't linked", draw('RCTText', { fontFamily: 'Papyrus' }, 'Hello')],
  ['line height', draw('RCTText', {}, '7:00 ', draw('RCTVirtualText', { lineHeight: 18 }, 'AM'))],
  ['has no name', draw('RCTView', tappable, draw('RNSVGSvgView'))],
  ['has no name', draw('AndroidTextInput')],
  ['got step="1"', draw('RNCSlider', { step: '1', accessibilityLabel: 'Height' })],
  ['has no room', draw('RCTView', { height: 0, overflow: 'scroll' }, draw('RCTText', {}, 'Hello'))],
  ['has no room', draw('RCTView', { width: 0 }, draw('RCTText', {}, 'Hello'))],
  [
    'stretches',
    draw(
      'RCTView',
      { alignItems: 'center' },
      draw('RCTView', {}, draw('RCTView', { flexGrow: 1 })),
    ),
  ],
  ['is longer', draw('PullToRefreshView', { refreshing: false, progressViewOffset: 96 })],
  ['drag to the right', draw('RNSScreenStack', {}, draw('RNSScreen'), draw('RNSScreen'))],
  ['refuses that', draw('RNSScreenStack', {}, draw('RNSScreen'), flow)],
  [
    'RCTView "" lies over',
    draw('RCTView', {}, draw('RCTView', button), draw('RCTView', { ...over, collapsable: false })),
  ],
  [
    'RCTText "New" lies over',
    draw(
      'RCTView',
      {},
      draw('RCTView', button),
      draw('RCTText', { ...over, pointerEvents: 'none' }, 'New'),
    ),
  ],
  [
    'doesn\'t reach "Next", wherever',
    draw('RCTView', { height: 30, overflow: 'hidden' }, draw('RCTView', button)),
  ],
] as const)('finds what %s', ([fault, view]) => {
  expect(examine(view)).toEqual([expect.stringContaining(fault)]);
});

test("tells values apart by the native interface's types", () => {
  const number = { type: 'NumberTypeAnnotation' };
  const size = { name: 'size', optional: false, typeAnnotation: number };
  const sized = { type: 'ObjectTypeAnnotation', properties: [size] };
  const list = { type: 'ArrayTypeAnnotation', elementType: sized };
  const side = { type: 'StringEnumTypeAnnotation', options: ['left', 'right'] };

  expect(fits([{ size: 1 }], list)).toBe(true);
  expect(fits([{ size: 1 }, {}], list)).toBe(false);
  expect(fits('left', side)).toBe(true);
  expect(fits('up', side)).toBe(false);
  expect(fits(null, { type: 'NullableTypeAnnotation', typeAnnotation: side })).toBe(true);
  expect(fits(Number.NaN, number)).toBe(false);
});
