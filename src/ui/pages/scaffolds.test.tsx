import { act, fireEvent, render, screen } from '@testing-library/react';
import { type ComponentType, useState } from 'react';
import { Text } from 'react-native';
import { expect, test, vi } from 'vitest';

import {
  deviceSyncActivity,
  initialUISyncState,
  onChangeForSyncStateObservable,
} from '#connectivity/sync-state';
import { navigateByName } from '#core/navigation';
import { range } from '#platform/utilities';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';
import {
  KeepScreenAliveView,
  RivuzeNavigationScrollingChildPage,
  RivuzeOOBEScrollingPage,
  RivuzeScrollingPageList,
} from '#ui/pages';

const show = (page: ComponentType, beneath: string[] = []) =>
  renderPages({ Page: { screen: page } }, 'Page', undefined, { beneath, otherPages: ['Other'] });
const backButton = () => screen.queryByRole('button', { name: 'Back' });
const pressBack = () => fireEvent.click(screen.getByRole('button', { name: 'Back' }));
const scrollTo = (scrollTop: number) =>
  fireEvent.scroll(screen.getByTestId('page-scroll-view'), { target: { scrollTop } });

testBackButtonOf('a child page', () => <RivuzeNavigationScrollingChildPage title="Sleep" />);
testBackButtonOf('a set-up page', () => <RivuzeOOBEScrollingPage title="Sleep" />);

function testBackButtonOf(kind: string, Page: ComponentType) {
  test(`${kind} with nothing beneath has no back button`, async () => {
    await show(Page);
    expect(backButton()).toBeNull();
  });

  test(`${kind} goes back, also to one of its own name`, async () => {
    const { pageNames } = await show(Page, ['Page']);
    pressBack();
    expect(pageNames()).toEqual(['Page']);
  });
}

test('no back button leads out of the start of the set-up', async () => {
  const pages = { OobeStartPage: { screen: () => <RivuzeOOBEScrollingPage title="Welcome" /> } };
  await renderPages(pages, 'OobeStartPage', undefined, { beneath: ['Launch'] });
  expect(backButton()).toBeNull();
});

test('a page may decide what its back button does', async () => {
  const override = vi.fn();
  const { pageInFront } = await show(
    () => <RivuzeNavigationScrollingChildPage onBackButtonPressOverride={override} />,
    ['Feed'],
  );
  pressBack();

  expect(override).toHaveBeenCalledOnce();
  expect(pageInFront().name).toBe('Page');
});

test("a page's own left button replaces it", async () => {
  await show(
    () => <RivuzeNavigationScrollingChildPage headerLeft={<Text>Cancel</Text>} />,
    ['Feed'],
  );
  screen.getByText('Cancel');
  expect(backButton()).toBeNull();
});

test.each([
  ['Scrolling', 25, 'translateY(-25px)'],
  ['Scrolling', 500, 'translateY(-60px)'],
  ['Scrolling', -40, 'translateY(0px)'],
  ['Static', 25, undefined],
] as const)('a "%s" header at offset %i: %s', (headerMode, offset, transform) => {
  render(<RivuzeNavigationScrollingChildPage title="Sleep" headerMode={headerMode} />);
  scrollTo(offset);

  const moved = screen.getByRole('heading').closest<HTMLElement>('[style*="transform"]');
  expect(moved?.style.transform).toBe(transform);
});

test.each([
  [undefined, 1],
  [false, 0],
])('with shouldRenderSyncSpinner %s a sync shows %i spinners', (wanted, count) => {
  render(<RivuzeNavigationScrollingChildPage shouldRenderSyncSpinner={wanted} />);
  act(() =>
    onChangeForSyncStateObservable({
      isSyncing: { type: 'Syncing', activity: [deviceSyncActivity] },
    }),
  );
  expect(screen.queryAllByRole('progressbar')).toHaveLength(count);

  act(() => onChangeForSyncStateObservable(initialUISyncState));
  expect(screen.queryByRole('progressbar')).toBeNull();
});

test('the screen stays on only while the page that wants it is in front', async () => {
  await show(KeepScreenAliveView);
  expect(simulatedPhone.screen.isKeptAwake()).toBe(true);

  await act(async () => navigateByName('Other'));
  expect(simulatedPhone.screen.isKeptAwake()).toBe(false);
});

function createEntries() {
  const drawn: string[] = [];
  function Row({ name }: { name: string }) {
    const [firstName] = useState(name);
    drawn.push(name);
    return <Text role="listitem">{firstName === name ? name : `${name} as ${firstName}`}</Text>;
  }
  const entries = range(0, 1000).map((number) => ({
    key: `${number}`,
    component: Row,
    data: { name: `Row ${number}` },
  }));
  return { drawn, entries };
}

test('a list draws few of its entries, and a reused row keeps no state', async () => {
  render(<RivuzeScrollingPageList listData={createEntries().entries} />);
  await screen.findByText('Row 10');
  scrollTo(24_000);

  await screen.findByText('Row 500');
  expect(screen.queryByText(/ as /)).toBeNull();
  expect(screen.getAllByRole('listitem').length).toBeLessThan(60);
});

test('the entries stand below a header of any height from the first frame on', () => {
  vi.spyOn(HTMLElement.prototype, 'getBoundingClientRect').mockReturnValue(
    new DOMRect(0, 0, 390, 72),
  );
  render(<RivuzeScrollingPageList header={<Text>Home</Text>} listData={createEntries().entries} />);

  const firstInList = screen
    .getByTestId('page-scroll-view')
    .querySelector('[style*="height: 72px"]');
  expect(firstInList).not.toBeNull();
});

test('a changed entry is drawn alone', async () => {
  const { drawn, entries } = createEntries();
  const { rerender } = render(<RivuzeScrollingPageList listData={entries} />);
  await screen.findByText('Row 10');
  const before = new Set(drawn.splice(0));

  const changed = entries.map(({ key, component, data }) => ({
    key,
    component,
    data: key === '3' ? { name: 'New' } : data,
  }));
  rerender(<RivuzeScrollingPageList listData={changed} bottomLoading />);

  expect(drawn).toContain('New');
  expect(drawn.filter((name) => before.has(name))).toEqual([]);
  screen.getByRole('progressbar');
});

test('a list that shrinks while its rows are being measured stays up', async () => {
  vi.useFakeTimers();
  const entries = createEntries().entries.slice(0, 5);
  const { rerender } = render(<RivuzeScrollingPageList listData={entries} />);
  // The rows have requested their sizes, and the answers are on their way.
  await act(async () => {});

  rerender(<RivuzeScrollingPageList listData={entries.slice(-1)} />);
  await act(() => vi.advanceTimersByTimeAsync(100));

  expect(screen.getAllByRole('listitem').map((row) => row.textContent)).toEqual(['Row 4']);
});
