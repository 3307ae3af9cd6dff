import { render, screen } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';

import { RivuzeTextPicker } from './index';

test('list and arrows choose, and the arrows stop at the ends', async () => {
  const onOptionChanged = vi.fn();
  const props = { options: ['Slow', 'Brisk', 'Fast'], initialOptionIndex: 1, onOptionChanged };
  const { rerender } = render(<RivuzeTextPicker {...props} />);
  const arrow = (name: string) => screen.getByRole('button', { name: `${name} choice` });

  await userEvent.click(arrow('Next'));
  expect(arrow('Next').getAttribute('aria-disabled')).toBe('true');
  await userEvent.selectOptions(screen.getByRole('combobox'), 'Slow');
  expect(arrow('Previous').getAttribute('aria-disabled')).toBe('true');
  expect(onOptionChanged.mock.calls).toEqual([[2], [0]]);

  rerender(<RivuzeTextPicker {...props} hideArrowButtons />);
  expect(screen.queryByRole('button')).toBeNull();
});
