import { act, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';

import { back, usePageHandle, type PageHandle } from '#core/navigation';
import { sleep } from '#platform/utilities';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';
import { RivuzeToastContextProvider } from '#ui/toasts';

import { oobeNavigate, oobeNavigateWhenOnline, WorkflowName } from '..';

const { metrics, network } = simulatedPhone;

const NEXT = WorkflowName.deviceSelection;

async function showPage() {
  const handles: PageHandle[] = [];
  function Page() {
    handles.push(usePageHandle());
    return null;
  }
  const { pageNames } = await renderPages({ Here: { screen: Page } }, 'Here', undefined, {
    beneath: ['Before'],
    otherPages: [NEXT, 'Feed'],
    providers: [RivuzeToastContextProvider],
  });
  const [page] = handles;
  if (!page) throw new Error('The page was not drawn.');
  return { page, pageNames };
}

test.each([
  [undefined, ['Before', 'Here', NEXT]],
  [{ type: 'Replace' }, ['Before', NEXT]],
  [{ type: 'ClearBackStack' }, [NEXT]],
] as const)('a move with %j leaves %j', async (resetOption, expected) => {
  const { page, pageNames } = await showPage();

  expect(await act(() => oobeNavigate(page, 'Here', NEXT, resetOption))).toBe(true);

  expect(pageNames()).toEqual(expected);
});

test('offline, a move is counted, refused with a toast, and not made later', async () => {
  const { page, pageNames } = await showPage();
  network.goOffline();

  expect(await act(() => oobeNavigate(page, 'Here', NEXT))).toBe(false);
  await screen.findByText("You're offline");
  network.goOnline();
  await act(() => sleep(20));

  expect(pageNames()).toEqual(['Before', 'Here']);
  expect(metrics.list('oobePageNavigation').map(({ metric }) => metric)).toEqual([
    `NavigateFrom.Here.NavigateTo.${NEXT}`,
    'NavigateFrom.Here',
    `NavigateTo.${NEXT}`,
  ]);
  expect(metrics.values('Oobe', 'oobeNavigate.ClientNetworkError')).toEqual([1]);
});

test('a page without a button moves when the network is back and nothing covers it, once', async () => {
  const { page, pageNames } = await showPage();
  network.goOffline();
  await act(() => oobeNavigateWhenOnline(page, 'Here', NEXT));
  act(() => page.navigate('Feed'));
  network.goOnline();
  await act(() => sleep(20));
  expect(pageNames()).toEqual(['Before', 'Here', 'Feed']);

  network.goOffline();
  act(back);
  await act(() => sleep(20));
  network.goOnline();
  await waitFor(() => expect(pageNames()).toEqual(['Before', 'Here', NEXT]));

  act(back);
  await act(() => sleep(20));
  expect(pageNames()).toEqual(['Before', 'Here']);
});
