import { act, render, screen } from '@testing-library/react';
import type { ViewProps } from 'react-native';
import { expect, test, vi } from 'vitest';

import { rivuzeDurations } from '#ui/tokens';

import { TouchArea, useTouchPause } from './TouchPause';

// A phone leaves out a view that draws nothing, and touches go through.
vi.mock('react-native', async (load) => ({
  ...(await load<object>()),
  View: ({ collapsable }: ViewProps) => collapsable === false && <div data-testid="cover" />,
}));

function Row() {
  useTouchPause();
  return 'Eggs';
}

test('a new row takes no touches for a moment, and neither does what takes its place', () => {
  vi.useFakeTimers();
  const seePause = () => {
    screen.getByTestId('cover');
    act(() => void vi.advanceTimersByTime(rivuzeDurations.sheet));
    expect(screen.queryByTestId('cover')).toBeNull();
  };

  const { rerender } = render(<TouchArea>{null}</TouchArea>);
  expect(screen.queryByTestId('cover')).toBeNull();
  rerender(
    <TouchArea>
      <Row />
    </TouchArea>,
  );
  seePause();
  rerender(<TouchArea>{null}</TouchArea>);
  seePause();
});
