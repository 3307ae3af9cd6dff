/*
 * Draws a lockup from sample pairs and checks the flat text on screen, along with the rule that
 * the "No data" label goes only with a lockup that has no figure.
 */
import { render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import { RivuzeNumberLockup, type RivuzeNumberLockupProps } from '#ui/numbers';

const sevenHours = { value: '7', unit: 'h' };

test.each<[string, Omit<RivuzeNumberLockupProps, 'size'>]>([
  ['7 h 0 m', { valueUnitPairs: [sevenHours, { value: 0, unit: 'm' }] }],
  ['x 72', { valueUnitPairs: [{ value: 72, unit: 'x' }], prefixUnit: true }],
  ['72', { valueUnitPairs: [{ value: 72, unit: '' }] }],
  ['-- %', { valueUnitPairs: [{ unit: '%' }] }],
  ['--', { valueUnitPairs: [{ value: Number.NaN }] }],
  ['7 h avg', { valueUnitPairs: [sevenHours], extraText: ' avg' }],
])('draws "%s"', (text, props) => {
  render(<RivuzeNumberLockup size="base" testID="lockup" {...props} />);

  expect(screen.getByTestId('lockup').textContent).toBe(text);
  // Every row looks for the label, so rows with a figure also prove its absence.
  expect(screen.queryByLabelText('No data') !== null).toBe(text.startsWith('--'));
});
