import { render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

const Picker = vi.hoisted(() => vi.fn<(props: object) => null>());
vi.mock('@react-native-picker/picker', () => ({
  Picker: Object.assign(Picker, { Item: () => null }),
}));

import { NativePicker } from './index';

test.each([
  [undefined, 'Weight', 'Weight, 150 lb'],
  ['spinbutton', '150 pounds', '150 pounds'],
] as const)("Android's reader hears the choice, as a %s", (accessibilityRole, label, spoken) => {
  const items = [149, 150].map((value) => ({ label: `${value} lb`, value }));
  const about = { items, selectedValue: 150, onValueChange() {}, accessibilityLabel: label };
  render(<NativePicker {...about} {...(accessibilityRole && { accessibilityRole })} />);
  expect(Picker.mock.lastCall?.[0]).toMatchObject({ accessibilityLabel: spoken });
});
