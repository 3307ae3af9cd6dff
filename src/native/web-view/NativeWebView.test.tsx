import { act, fireEvent, render, screen, waitFor, within } from '@testing-library/react';
import { createRef } from 'react';
import { expect, test, vi } from 'vitest';

import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { NativeWebView, type NativeWebViewHandle } from './index';

const SITE = 'https://pages.simulated.test';

function show(uri = SITE) {
  const handle = createRef<NativeWebViewHandle>();
  const heard = { onNavigationStateChange: vi.fn(), onLoad: vi.fn(), onError: vi.fn() };
  render(
    <NativeWebView
      ref={handle}
      source={{ uri }}
      mayLoad={(url) => new URL(url).origin === SITE}
      {...heard}
    />,
  );
  return { handle, ...heard };
}

async function findPage(title: string) {
  const { contentDocument } = await screen.findByTitle<HTMLIFrameElement>(title);
  if (!contentDocument) throw new Error('The frame is empty.');
  return within(contentDocument.body);
}

const follow = async (link: string) => fireEvent.click((await findPage('Help')).getByText(link));

test.each(['Charging your band', 'A page that has moved'])(
  'follows "%s", reports where it is, and goes back',
  async (link) => {
    const { handle, onNavigationStateChange } = show();
    await follow(link);
    await findPage('Charging your band');
    expect(onNavigationStateChange).toHaveBeenLastCalledWith({
      url: `${SITE}/charging`,
      title: 'Charging your band',
      canGoBack: true,
      loading: false,
    });

    act(() => handle.current?.goBack());
    await findPage('Help');
    expect(onNavigationStateChange).toHaveBeenLastCalledWith({
      url: `${SITE}/`,
      title: 'Help',
      canGoBack: false,
      loading: false,
    });
  },
);

test('sends a form', async () => {
  show();
  const page = await findPage('Help');
  fireEvent.change(page.getByLabelText('Question'), { target: { value: 'how long' } });
  fireEvent.click(page.getByText('Search'));
  expect((await screen.findByTitle('Charging your band')).dataset.address).toBe(
    `${SITE}/charging?question=how+long`,
  );
});

test('neither a link nor a redirect leads where it may not', async () => {
  const { onLoad, onError } = show();
  await follow('Another site');
  await follow('A page that has moved to another site');
  await waitFor(() => expect(onLoad).toHaveBeenCalledTimes(2));
  await findPage('Help');
  expect(onError).not.toHaveBeenCalled();
});

test('a first address that is refused is an error, and is never asked for', () => {
  const { onError } = show('https://media.simulated.test/');
  expect(onError).toHaveBeenCalledOnce();
  expect(simulatedCloud.service('mediaHost').requests()).toEqual([]);
});

test('a page that is gone is an error with its status', async () => {
  const { onLoad, onError } = show(`${SITE}/missing`);
  await waitFor(() =>
    expect(onError).toHaveBeenCalledWith(expect.objectContaining({ statusCode: 404 })),
  );
  expect(onLoad).not.toHaveBeenCalled();
});

test('offline it fails, and can be loaded again', async () => {
  simulatedPhone.network.goOffline();
  const { handle, onError } = show();
  await waitFor(() => expect(onError).toHaveBeenCalledOnce());

  simulatedPhone.network.goOnline();
  act(() => handle.current?.reload());
  await findPage('Help');
});
