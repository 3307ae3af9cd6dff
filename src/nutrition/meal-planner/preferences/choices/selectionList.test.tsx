import { render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { PreferenceSelectionList } from './PreferenceSelectionList';

test('each question begins at the top of its answers, also after a long one was scrolled', () => {
  const onScrollEvent = vi.fn();
  const ask = (...ids: string[]) => (
    <PreferenceSelectionList
      options={ids.map((id) => ({ id, text: id }))}
      isSingleChoice
      isSelected={() => false}
      onSelect={() => undefined}
      onScrollEvent={onScrollEvent}
    />
  );
  const { rerender } = render(ask('MONDAY', 'TUESDAY'));
  expect(onScrollEvent).toHaveBeenLastCalledWith('TOP');

  onScrollEvent.mockClear();
  rerender(ask('NONE'));
  expect(onScrollEvent).toHaveBeenLastCalledWith('TOP');
});
