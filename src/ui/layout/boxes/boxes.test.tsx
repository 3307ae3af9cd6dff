import { render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { RivuzeBleedShadow, RivuzeColumnLayout, RivuzeShadow } from '#ui/layout';

const styleAround = (text: string) =>
  getComputedStyle(screen.getByText(text).parentElement ?? document.body);

test.each([
  // A width of 390 points without the margins leaves 262 for six columns.
  [{ columnConfig: '2-4-Col' }, 103.33, 222.67],
  [{ columnConfig: '5-1-Col', width: 0 }, 282.33, 43.67],
  [{ columnConfig: '1-5-Col', width: 200, outerGutterWidth: 0 }, 20, 164],
] as const)('columns of %o', (props, first, later) => {
  render(
    <RivuzeColumnLayout {...props}>
      {false}
      <Text>a</Text>
      <Text>b</Text>
      <Text>c</Text>
    </RivuzeColumnLayout>,
  );

  const widths = ['a', 'b', 'c'].map((text) => Number.parseFloat(styleAround(text).width));
  expect(widths).toEqual([first, later, later].map((width) => expect.closeTo(width, 1)));
});

test.each([
  ['android', '13px', '15px', false],
  ['ios', '8px', '8px', true],
] as const)('the shadow follows the corners on %s', (platform, top, bottom, isCast) => {
  simulatedPhone.platform.set(platform);
  render(
    <RivuzeShadow borderRadius={8}>
      <Text>Card</Text>
    </RivuzeShadow>,
  );

  const style = styleAround('Card');
  expect([style.borderTopLeftRadius, style.borderBottomLeftRadius]).toEqual([top, bottom]);
  expect(style.boxShadow !== '').toBe(isCast);
});

test('shades span the window, each in its own colour', () => {
  const { container } = render(
    <>
      <RivuzeBleedShadow width={100} />
      <RivuzeBleedShadow color="#ff0000" />
    </>,
  );

  const shades = [...container.querySelectorAll('rect')].map((shade) => {
    const gradient = document.getElementById(shade.getAttribute('fill')?.slice(5, -1) ?? '');
    return [shade.getAttribute('width'), gradient?.firstElementChild?.getAttribute('stop-color')];
  });
  expect(shades).toEqual([
    ['390', '#DEECE5'],
    ['390', '#ff0000'],
  ]);
});
