import { render, screen } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { expect, test, vi } from 'vitest';

import { RivuzePaginationHeaderTabs, RivuzePaginationTabs, RivuzeScrollTabs } from '#ui/buttons';

const selectedTitle = () => screen.getByRole('tab', { selected: true }).textContent;

test.each([
  ['tabs', RivuzePaginationTabs],
  ['header tabs', RivuzePaginationHeaderTabs],
])('%s take texts and records, and report the index', async (_, Tabs) => {
  const onTabSelect = vi.fn();
  const options = ['Day', { title: 'Week', value: 'W', testID: 'week' }];
  const { rerender } = render(
    <Tabs options={options} selectedIndex={0} onTabSelect={onTabSelect} />,
  );

  await userEvent.click(screen.getByTestId('week'));
  expect(onTabSelect.mock.calls).toEqual([[1]]);
  expect(selectedTitle()).toBe('Day');

  rerender(<Tabs options={options} selectedIndex={1} />);
  expect(selectedTitle()).toBe('Week');
});

test('scroll tabs report index and tab, by keyboard too', async () => {
  const onPress = vi.fn();
  const activity = { id: 'activity', tabTitle: 'Activity' };
  const tabs = [{ id: 'sleep', tabTitle: 'Sleep' }, activity];
  render(<RivuzeScrollTabs tabs={tabs} selectedTabIndex={0} onTabPressCallback={onPress} />);
  expect(selectedTitle()).toBe('Sleep');

  screen.getByRole('tab', { name: 'Activity' }).focus();
  await userEvent.keyboard('{Enter}');
  expect(onPress.mock.calls).toEqual([[1, activity]]);
});
