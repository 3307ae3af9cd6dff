import { render, screen } from '@testing-library/react';
import { Circle } from 'react-native-svg';
import { expect, test } from 'vitest';

import { rivuzeColorsV2 } from '#ui/tokens';

import { CaretIcon, IcoPlay, importSvg, successAnimation as SuccessAnimation } from './index';

const Wide = importSvg({ width: 200, height: 100, draw: () => <Circle r={10} /> });

const attribute = (name: string) => screen.getByTestId('it').getAttribute(name);

test.each([
  [{}, '200', '100'],
  [{ width: 50 }, '50', '25'],
  [{ height: 50 }, '100', '50'],
  [{ width: '100%' }, '100%', null],
  [{ width: 30, height: 30 }, '30', '30'],
])('a picture given %o is %s by %s', (size, width, height) => {
  render(<Wide testID="it" {...size} />);
  expect([attribute('width'), attribute('height')]).toEqual([width, height]);
});

test.each([
  [{}, rivuzeColorsV2.core700],
  [{ color: 'red' }, 'red'],
  [{ fill: 'blue' }, 'blue'],
])('an icon given %o has lines in %s, and stays an outline', (props, color) => {
  render(<CaretIcon testID="it" {...props} />);
  expect([attribute('stroke'), attribute('fill')]).toEqual([color, 'none']);
});

test('a solid icon is filled with its colour', () => {
  render(<IcoPlay testID="it" color="red" />);
  expect(attribute('fill')).toBe('red');
});

test.each([
  [16, 1.5],
  [24, 1.75],
])('at %d points the line is %d wide', (size, line) => {
  render(<CaretIcon testID="it" width={size} />);
  expect((Number(attribute('stroke-width')) * size) / 24).toBeCloseTo(line);
});

test.each([Wide, CaretIcon, SuccessAnimation])(
  'the screen reader finds a picture only by its label (%#)',
  (Picture) => {
    render(
      <>
        <Picture testID="it" />
        <Picture accessibilityLabel="Done" />
      </>,
    );
    expect(attribute('aria-hidden')).toBe('true');
    expect(screen.getByRole('img').getAttribute('aria-label')).toBe('Done');
  },
);
