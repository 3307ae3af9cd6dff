/*
 * Clicks every entry of a rendered list in turn and compares the ids that reach onSelect with
 * those that should still be open to choice.
 */
import { render, screen } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';

import { RAnswerOption } from '#fitness-plan';

import { OptionList } from './OptionList';

/**
 * The headline also carries the mark of a recommended option, which shows that headlines neither
 * get a badge nor react to clicks.
 */
const options = [
  RAnswerOption({ id: 'h', text: 'Head', context: ['is_recommended:true', 'type:headline'] }),
  ...['a', 'b', 'c'].map((id) => RAnswerOption({ id, text: id })),
];

test.each([
  ['multi_select', ['a', 'b'], ['c']],
  ['single_select', ['a', 'b'], []],
  ['single_select', [], ['a', 'b', 'c']],
])('%s with %s preselected leaves %s to choose', async (format, preselectedOptions, expected) => {
  const onSelect = vi.fn<(id: string) => void>();
  const checkIfSelected = (id: string) => preselectedOptions.includes(id);
  render(<OptionList {...{ options, format, preselectedOptions, checkIfSelected, onSelect }} />);

  for (const { text } of options) await userEvent.click(screen.getByText(text));
  expect(onSelect.mock.calls.flat()).toEqual(expected);
  expect(screen.queryByText('Recommended')).toBeNull();
});
