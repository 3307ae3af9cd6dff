import { render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

const Picker = vi.hoisted(() => vi.fn<(props: object) => null>());
vi.mock('@react-native-picker/picker', () => ({
  Picker: Object.assign(Picker, { Item: () => null }),
}));
// The full file name imports the phone's version. Otherwise tests use the browser's.
vi.mock('./systemLook', () => import('./systemLook.ts'));

import { NativePicker } from './index';

const weight = {
  items: [149, 150].map((value) => ({ label: `${value} lb`, value })),
  selectedValue: 150,
  onValueChange() {},
};

test.each([
  [undefined, 'Weight', 'Weight, 150 lb'],
  ['spinbutton', '150 pounds', '150 pounds'],
] as const)("Android's reader hears the choice, as a %s", (accessibilityRole, label, spoken) => {
  const about = { accessibilityLabel: label, ...(accessibilityRole && { accessibilityRole }) };
  render(<NativePicker {...weight} {...about} />);
  expect(Picker.mock.lastCall?.[0]).toMatchObject({ accessibilityLabel: spoken });
});

test("an iPhone's wheels are black, as they would be white on white in dark mode", () => {
  render(<NativePicker {...weight} accessibilityLabel="Weight" />);
  expect(Picker.mock.lastCall?.[0]).toMatchObject({ itemStyle: { color: 'black' } });
});
