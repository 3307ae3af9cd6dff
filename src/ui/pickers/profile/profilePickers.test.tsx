/*
 * Checks the profile's pickers through what a person sees or hears: the text of the selected
 * option, the spoken name and the reported value. The helpers read the picker as an HTML select,
 * where options have both a label and a value. Many tests choose by the label and then compare the
 * callback's whole list of calls, which also proves that nothing was reported on drawing.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { describe, expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import {
  defaultYear,
  getLocalizedEthnicity,
  RivuzeBandHandSelector,
  RivuzeBirthdatePicker,
  RivuzeBirthYearPicker,
  RivuzeEthnicityPicker,
  RivuzeGenderPicker,
  RivuzeHeightPicker,
  RivuzeWeightPicker,
} from '../index';

const picker = () => screen.getByTestId<HTMLSelectElement>('picker');
const shownIn = (list: HTMLSelectElement) => list.options[list.selectedIndex]?.textContent;
const labelsOf = (list: HTMLSelectElement) => [...list.options].map((one) => one.textContent);

/**
 * Finds the option by its exact label, then sends its value, because a select is changed by value.
 */
function choose(list: HTMLSelectElement, label: string) {
  fireEvent.change(list, { target: { value: list.options[labelsOf(list).indexOf(label)]?.value } });
}

describe('weight', () => {
  // The rows cover missing weights, rounding and values outside the range. For example, 500
  // kilograms is past the last item, 449, so it's added to the list instead of showing the first
  // item.
  test.each([
    [undefined, undefined, '150 lb', '150 pounds'],
    ['metric', undefined, '70.0 kg', '70.0 kilograms'],
    ['imperial', 70, '154 lb', '154 pounds'],
    ['metric', 70.5, '71.0 kg', '71.0 kilograms'],
    ['imperial', 0, '0 lb', '0 pounds'],
    ['metric', 500, '500.0 kg', '500.0 kilograms'],
    ['imperial', Number.NaN, '150 lb', '150 pounds'],
  ] as const)('%s, %s: shows %s and says so', (unitType, weight, shown, spoken) => {
    render(
      <RivuzeWeightPicker unitType={unitType} selectedWeight={weight} onWeightPicked={vi.fn()} />,
    );
    // The role is part of the check: NumberPicker is a spin button only if its scale can speak.
    expect(shownIn(screen.getByRole('spinbutton', { name: spoken }))).toBe(shown);
  });

  test('reports kilograms, and says the weight that the caller sets later', () => {
    const props = { testID: 'picker', onWeightPicked: vi.fn() };
    const { rerender } = render(<RivuzeWeightPicker {...props} />);
    // The end of the scale, 1000, is not an item.
    expect([labelsOf(picker())[0], labelsOf(picker()).at(-1)]).toEqual(['50 lb', '999 lb']);

    choose(picker(), '154 lb');
    // 154 pounds times 0.45359 is about 69.853 kilograms.
    expect(props.onWeightPicked.mock.calls).toEqual([[expect.closeTo(69.853, 3)]]);

    // 80 kilograms is 176.4 pounds, which is rounded for the spoken name too.
    rerender(<RivuzeWeightPicker {...props} selectedWeight={80} />);
    expect(picker().getAttribute('aria-label')).toBe('176 pounds');
  });
});

// The spoken name is that of the default height, 1.7 meters. The picked label converts back: 72
// inches times 0.0254 is 1.8288 meters.
test.each([
  ['imperial', '5 feet 7 inches', '6 ft 0 in', 1.8288],
  ['metric', '170 centimeters', '183 cm', 1.83],
] as const)('a height in %s units is reported in metres', (unitType, spoken, label, meters) => {
  const onHeightPicked = vi.fn();
  render(<RivuzeHeightPicker unitType={unitType} onHeightPicked={onHeightPicked} />);

  choose(screen.getByRole('spinbutton', { name: spoken }), label);
  expect(onHeightPicked.mock.calls).toEqual([[expect.closeTo(meters, 4)]]);
});

test('the birth years are the 130 before this one', () => {
  const onBirthYearPicked = vi.fn();
  render(<RivuzeBirthYearPicker selectedBirthYear={0} onBirthYearPicked={onBirthYearPicked} />);
  // The years have no `speak` function, so the role stays that of a plain select and the title is
  // the name.
  const years = screen.getByRole<HTMLSelectElement>('combobox', { name: 'Birth year' });

  expect(shownIn(years)).toBe(String(defaultYear));
  expect(labelsOf(years)).toHaveLength(130);
  // The default is 20 years back, so 19 years later is last year, the final item.
  expect(labelsOf(years).at(-1)).toBe(String(defaultYear + 19));
  expect(screen.queryByRole('heading')).toBeNull();

  choose(years, '1990');
  expect(onBirthYearPicked.mock.calls).toEqual([[1990]]);
});

test('the sex comes with its position', () => {
  const onGenderPicked = vi.fn();
  // The empty string stands for no selection and shows the default.
  render(<RivuzeGenderPicker testID="picker" selectedGender="" onGenderPicked={onGenderPicked} />);
  expect(shownIn(picker())).toBe('Female');

  choose(picker(), 'Male');
  expect(onGenderPicked.mock.calls).toEqual([['Male', 1]]);
});

test('an ethnicity is shown by its name and reported by its value', () => {
  const onSelected = vi.fn();
  render(<RivuzeEthnicityPicker testID="picker" showHeaderText onSelectedEthnicity={onSelected} />);
  expect(screen.getByTestId('ethnicity-picker-text-header').textContent).toBe('Ethnicity');
  expect(shownIn(picker())).toBe('Other');

  choose(picker(), 'Hispanic or Latino');
  expect(onSelected.mock.calls).toEqual([['Hispanic']]);
  // The second name exists on every plain object, but the lookup searches a list, so it finds
  // nothing.
  expect(['White', 'constructor'].map(getLocalizedEthnicity)).toEqual(['White', undefined]);
});

test('a wrist is chosen', async () => {
  const onSelect = vi.fn();
  render(<RivuzeBandHandSelector deviceType="qzv" selectedHand="Left" onSelect={onSelect} />);
  // This query throws if no such radio button exists, so it's a check in itself.
  screen.getByRole('radio', { name: 'Left', checked: true });

  await userEvent.click(screen.getByRole('radio', { name: 'Right', checked: false }));
  expect(onSelect.mock.calls).toEqual([['Right']]);
});

describe('birth date', () => {
  const born = new Date('1990-03-01T00:00Z');
  const field = () => screen.getByLabelText<HTMLInputElement>('Birth date');

  // The zones lie on both sides of UTC. Read locally, the date would be February 28 in Los
  // Angeles, and midnight on December 31 in Auckland would be reported as December 30 in UTC.
  test.each(['America/Los_Angeles', 'Pacific/Auckland'])('is the same day in %s', async (zone) => {
    simulatedPhone.clock.setTimeZone(zone);
    const onPicked = vi.fn();
    render(<RivuzeBirthdatePicker selectedBirthdate={born} onBirthdatePicked={onPicked} />);

    await userEvent.click(screen.getByRole('button', { name: 'Birth date, March 1, 1990' }));
    expect(field().value).toBe('1990-03-01');
    fireEvent.change(field(), { target: { value: '1985-12-31' } });
    await userEvent.click(screen.getByRole('button', { name: 'OK' }));
    // The picked day comes back as midnight in UTC, whatever the phone's zone.
    expect(onPicked.mock.calls).toEqual([[new Date('1985-12-31T00:00Z')]]);

    await userEvent.click(screen.getByRole('button', { name: /^Birth date/ }));
    // The limit is today in the phone's zone, so the last digit is left open.
    expect(field().max).toMatch(/^2025-06-1/);
  });

  test('standing alone, it asks at once', async () => {
    const onDismiss = vi.fn();
    render(<RivuzeBirthdatePicker standAlone onBirthdatePicked={vi.fn()} onDismiss={onDismiss} />);
    // A date without a time is parsed as midnight in UTC, just as the default date is made.
    expect(new Date(field().value)).toEqual(RivuzeBirthdatePicker.getDefaultDate());

    await userEvent.click(screen.getByRole('button', { name: 'Cancel' }));
    expect(onDismiss).toHaveBeenCalledOnce();
    // There's no field in this mode, and the dialog stays closed after its answer although it's
    // still asked for.
    expect(screen.queryByRole('button')).toBeNull();
  });
});
