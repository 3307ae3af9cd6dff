import { fireEvent, render, screen } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { ScrollView } from 'react-native';
import { expect, test, vi } from 'vitest';

import { NativeRefreshControl } from './index';

function show(refreshing = false) {
  const onRefresh = vi.fn();
  render(
    <ScrollView
      testID="page"
      refreshControl={<NativeRefreshControl refreshing={refreshing} onRefresh={onRefresh} />}
    />,
  );
  return onRefresh;
}

test.each([
  ['a long pull at the top', { scrollTop: 0, clientX: 0, clientY: 120 }, 1],
  ['a short pull', { scrollTop: 0, clientX: 0, clientY: 40 }, 0],
  ['a pull further down the page', { scrollTop: 300, clientX: 0, clientY: 120 }, 0],
  ['a swipe to the side', { scrollTop: 0, clientX: 200, clientY: 120 }, 0],
])('%s', (_, { scrollTop, ...to }, refreshes) => {
  const onRefresh = show();
  const page = Object.assign(screen.getByTestId('page'), { scrollTop });
  fireEvent.touchStart(page, { touches: [{ clientX: 0, clientY: 0 }] });
  fireEvent.touchMove(page, { touches: [to] });
  fireEvent.touchEnd(page);
  expect(onRefresh).toHaveBeenCalledTimes(refreshes);
});

test.each([
  [false, 1],
  [true, 0],
])('as a button, with refreshing %s, it refreshes %d times', async (refreshing, refreshes) => {
  const onRefresh = show(refreshing);
  await userEvent.click(screen.getByRole('button', { name: 'Refresh', busy: refreshing }));
  expect(onRefresh).toHaveBeenCalledTimes(refreshes);
});
