import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { myLabsManifest } from '../../manifest';
import { startProgramsStore } from '../../programs.fixtures';
import { BaseScrollingPageList } from '../BaseScrollingPageList';
import { SearchFC } from './SearchFC';

beforeEach(startProgramsStore);

const show = (screenOf: () => React.ReactNode) =>
  renderPages({ Page: { screen: screenOf } }, 'Page', undefined, { beneath: ['Discover'] });
const input = () => screen.getByRole('textbox');
const type = (value: string) => fireEvent.change(input(), { target: { value } });
const submit = () => fireEvent.keyDown(input(), { key: 'Enter' });

test('a search finds nothing, until it is cleared', async () => {
  const { pageInFront } = await renderPages(myLabsManifest.pages, 'RiDezSearchPage', undefined, {
    beneath: ['Discover'],
  });
  const advice = await screen.findByText(/Try searching for/);
  submit();
  expect(advice.isConnected).toBe(true);

  type('yoga');
  expect(advice.isConnected).toBe(true);
  submit();
  expect(screen.getByText('No results for "yoga"')).toBeTruthy();
  type('yog');
  expect(screen.getByText('No results for "yoga"')).toBeTruthy();

  fireEvent.click(screen.getByRole('button', { name: 'Clear' }));
  expect(screen.getByText(/Try searching for/)).toBeTruthy();
  expect(screen.queryByRole('button', { name: 'Clear' })).toBeNull();

  fireEvent.click(screen.getByRole('button', { name: 'Back' }));
  expect(pageInFront().name).toBe('Discover');
});

test('a page may bring its own advice and its own first view', async () => {
  const first = [{ key: 'recent', component: () => <p>Your last searches</p> }];
  await show(() => <SearchFC searchPromptsOverride="Ask Lena" defaultViewOverride={first} />);
  expect(screen.getByText('Your last searches')).toBeTruthy();

  type('yoga');
  submit();
  expect(screen.getByText('No results for "yoga"')).toBeTruthy();
  expect(screen.getByText('Ask Lena')).toBeTruthy();
  expect(screen.queryByText('Your last searches')).toBeNull();
});

test('without a connection the page says so, and can still be left', async () => {
  await show(() => <SearchFC />);
  act(() => simulatedPhone.network.goOffline());
  expect(await screen.findByRole('alert')).toBeTruthy();
  expect(screen.queryByText(/Try searching for/)).toBeNull();
  expect(screen.getByRole('button', { name: 'Back' })).toBeTruthy();

  act(() => simulatedPhone.network.goOnline());
  expect(await screen.findByText(/Try searching for/)).toBeTruthy();
});

test('a list tells which cards come into view, and whether for the first time', async () => {
  const card = { contentId: 'workout-yoga' };
  const rows = [
    { key: 'title', component: () => <p>Title</p> },
    { key: 'card', component: () => <p>Yoga</p>, data: { cardData: card } },
  ];
  const log = vi.fn();
  function List() {
    const [isShown, setIsShown] = useState(true);
    return (
      <>
        <button onClick={() => setIsShown(!isShown)}>Toggle</button>
        <BaseScrollingPageList header={null} data={isShown ? rows : []} logContentInView={log} />
      </>
    );
  }
  await show(List);
  await waitFor(() => expect(log).toHaveBeenCalledOnce());
  const toggle = () => fireEvent.click(screen.getByRole('button', { name: 'Toggle' }));
  toggle();
  await waitFor(() => expect(screen.queryByText('Yoga')).toBeNull());
  toggle();
  await waitFor(() => expect(log).toHaveBeenCalledTimes(2));
  expect(log.mock.calls).toEqual([
    [card, true, 1, 1],
    [card, false, 1, 1],
  ]);
});
