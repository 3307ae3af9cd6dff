import { render, screen } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';

import { NativePicker } from './index';

test('a number that is chosen comes back as a number, with its position', async () => {
  const onValueChange = vi.fn();
  const items = [149, 150, 151].map((value) => ({ label: `${value} lb`, value }));
  render(
    <NativePicker
      accessibilityLabel="Weight"
      items={items}
      selectedValue={150}
      onValueChange={onValueChange}
    />,
  );

  await userEvent.selectOptions(screen.getByRole('combobox', { name: 'Weight' }), '151 lb');
  expect(onValueChange.mock.calls).toEqual([[151, 2]]);
});
