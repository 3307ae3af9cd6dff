import { render, screen } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';

import { resizeWindow } from '#simulator/testing';
import {
  createNumberLockupFormatPropsPercentage,
  RivuzeBasicScore,
  RivuzeHeroCard,
  RivuzeHeroScore,
  RivuzeHeroSecondaryMetric,
} from '#ui/numbers';
import { RivuzeText } from '#ui/text';

const points = { testID: 'hero', unitSingular: 'Point', unitPlural: 'Points' };

test.each([
  [0.6, '1', 'POINT'],
  [-1, '-1', 'POINT'],
  [2.5, '3', 'POINTS'],
  [-2.5, '-2', 'POINTS'],
  [1234.4, '1,234', 'POINTS'],
  [undefined, '--', 'POINTS'],
])('a score of %s reads %s %s', (score, figure, unit) => {
  render(<RivuzeBasicScore {...points} score={score} />);

  expect(screen.getByTestId('hero-score').textContent).toBe(figure);
  expect(screen.getByTestId('hero-unit').textContent).toBe(unit);
});

test.each([
  [1000, 390, '40px'],
  [999, 159, '40px'],
  [999, 160, '56px'],
])('a hero score of %d in a place %d wide is %s high', async (score, width, fontSize) => {
  resizeWindow({ width });
  render(<RivuzeHeroScore {...points} score={score} />);

  expect(getComputedStyle(await screen.findByTestId('hero-score')).fontSize).toBe(fontSize);
});

test('a hero score is one button, named by what it shows', async () => {
  const onPress = vi.fn();
  render(<RivuzeHeroScore {...points} onPress={onPress} />);

  await userEvent.click(await screen.findByRole('button', { name: 'No data Points' }));
  expect(onPress).toHaveBeenCalledOnce();
});

test('a negative metric is red in value and unit, and no button without a handler', () => {
  const format = createNumberLockupFormatPropsPercentage(-12);
  render(
    <RivuzeHeroSecondaryMetric metricLabel="Change" numberLockupFormatProps={format} negative />,
  );

  expect(getComputedStyle(screen.getByText('-12')).color).toMatch(/189, 45, 77/);
  expect(getComputedStyle(screen.getByText('%')).color).toMatch(/189, 45, 77/);
  expect(screen.queryByRole('button')).toBeNull();
});

test('a hero card lets only those figures be pressed that may be', async () => {
  const onPress = vi.fn();
  render(
    <RivuzeHeroCard
      topLockupTitle="MOST POSITIVE"
      renderTopLockup={() => <RivuzeText>9:12</RivuzeText>}
      onPressTopLockup={onPress}
      renderBottomLockup={() => <RivuzeText>4:40</RivuzeText>}
      onPressBottomLockup={onPress}
      disableBottomLockupTapping
      renderOptionalLockup={() => <RivuzeText>Hidden</RivuzeText>}
      renderChildComponent={() => null}
    />,
  );

  await userEvent.click(screen.getByText('4:40'));
  await userEvent.click(screen.getByRole('button', { name: 'Most positive' }));
  expect(onPress).toHaveBeenCalledOnce();
  expect(screen.queryByText('Hidden')).toBeNull();
});
