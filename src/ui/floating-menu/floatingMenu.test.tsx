import { act, fireEvent, screen } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';
import { FloatingActionButton, FloatingActionModal } from '#ui/floating-menu';

const buttons = (name: string) => screen.getAllByRole('button', { name });
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));

async function openMenu(Menu = FloatingActionModal) {
  const stack = await renderPages(
    {
      Page: { screen: FloatingActionButton },
      FloatingActionModal: { screen: Menu, options: { presentation: 'transparentModal' } },
    },
    'Page',
    undefined,
    { beneath: ['Home'], otherPages: ['LiveHeartRateLivePage', 'LiveWorkoutLivePage'] },
  );
  press('Open live menu');
  expect(stack.pageNames()).toEqual(['Home', 'Page', 'FloatingActionModal']);
  return stack;
}

test.each([
  ['See your live heart rate', 'LiveHeartRateLivePage'],
  ['Start a live workout', 'LiveWorkoutLivePage'],
])('"%s" closes the menu and opens %s', async (entry, page) => {
  const { pageNames } = await openMenu();

  press(entry);
  expect(pageNames()).toEqual(['Home', 'Page', page]);

  act(simulatedPhone.systemBack.press);
  expect(pageNames()).toEqual(['Home', 'Page']);
});

test.each([
  ['backdrop', 0],
  ['close button', 1],
])('a double tap on the %s closes the menu, and not the page below', async (_, index) => {
  const { pageNames } = await openMenu();
  const closer = buttons('Close live menu')[index];

  act(() => {
    closer?.click();
    closer?.click();
  });
  expect(pageNames()).toEqual(['Home', 'Page']);
});

function WithHomeBar({ children }: PropsWithChildren) {
  const insets = { top: 0, left: 0, right: 0, bottom: 34 };
  return <SafeAreaInsetsContext value={insets}>{children}</SafeAreaInsetsContext>;
}

test('the entries and the close button keep clear of tab bar and home bar', async () => {
  await openMenu(() => (
    <WithHomeBar>
      <FloatingActionModal />
    </WithHomeBar>
  ));

  const names = ['Close live menu', 'See your live heart rate', 'Start a live workout'];
  expect(names.map((name) => buttons(name).at(-1)?.style.bottom)).toEqual([
    '126px',
    '202px',
    '278px',
  ]);
});
