import { act, render } from '@testing-library/react';
import { BehaviorSubject } from 'rxjs';
import * as v from 'valibot';
import { beforeEach, expect, test, vi } from 'vitest';

import { deviceErrorBannerGateway } from '#connectivity/devices';
import { simulatedPhone } from '#simulator/phone';

import {
  BannerWidget,
  DeviceErrorBanners,
  FederatedSection,
  parseTypesafeSettingsMenuManifest,
  registerSettingsWidgets,
  SettingsManager,
  SettingsMenu,
  SettingsSlot,
  type SlotId,
  type WidgetRecord,
} from '..';
import { answering, localSlot, newSlot, placing, settle, show, texts } from '../framework.fixtures';
import { definePlainWidget, settingsWidgetId } from '../widgets/definePlainWidget';

const { metrics, network } = simulatedPhone;
const { registerChannel, registerPlacement, requestAllChannels } = SettingsManager.getInstance();

/** A widget that draws its separator as a bar. */
const LinedWidget = definePlainWidget(
  settingsWidgetId('LinedWidget'),
  v.object({ text: v.string() }),
  ({ text, isSeparatorEnabled }) => (isSeparatorEnabled ? `${text}|` : text),
);
const lined = (...list: string[]) =>
  list.map((text) => LinedWidget.createPlacement({ key: text, text }));

const menuWith = ({ pageId, slotName }: SlotId, whenEmpty?: string) => (
  <SettingsMenu pageId={pageId}>
    <SettingsSlot slotName={slotName} whenEmpty={whenEmpty} />
  </SettingsMenu>
);

/** Registers a provider whose calls wait until the test answers them. */
function registerSlowProvider({ pageId, slotName }: SlotId) {
  const calls: ((widgets: WidgetRecord[]) => void)[] = [];
  const provider = answering(() => new Promise((resolve) => calls.push(resolve)));
  const refresh = registerPlacement(pageId, slotName, provider);

  async function answer(call: number, widgets: WidgetRecord[]) {
    calls[call]?.(widgets);
    await settle();
  }
  return { calls, refresh, answer };
}

beforeEach(() => registerSettingsWidgets([LinedWidget]));

test('of overlapping pulls the one started last wins, and a slot that has gone asks no more', async () => {
  const slot = newSlot();
  const { calls, refresh, answer } = registerSlowProvider(slot);
  const { container, unmount } = await show(menuWith(slot));
  refresh();
  refresh();
  expect(container.textContent).toBe('');

  await answer(0, texts('first'));
  expect(container.textContent).toBe('first');
  await answer(2, texts('third'));
  await answer(1, texts('second'));
  expect(container.textContent).toBe('third');

  unmount();
  refresh();
  expect(calls).toHaveLength(3);
});

test('widgets that had no network come once it is back', async () => {
  const slot = newSlot();
  const answer = vi.fn(async () => texts('lamp')).mockRejectedValueOnce(new Error('Offline'));
  registerPlacement(slot.pageId, slot.slotName, answering(answer));
  registerPlacement(slot.pageId, slot.slotName, placing(texts('band'), 'Bands'));
  network.goOffline();
  const { container } = await show(menuWith(slot));
  expect(container.textContent).toBe('band');

  network.goOnline();
  await settle();
  expect(container.textContent).toBe('lampband');
});

test('what stands for an empty slot shows once it is known to be empty', async () => {
  const slot = newSlot();
  const { refresh, answer } = registerSlowProvider(slot);
  const { container } = await show(menuWith(slot, 'No device'));
  expect(container.textContent).toBe('');

  await answer(0, []);
  expect(container.textContent).toBe('No device');
  refresh();
  await answer(1, texts('band'));
  expect(container.textContent).toBe('band');
});

test("a menu that changes its page shows nothing of the old page's", async () => {
  const [slot, next] = [newSlot(), newSlot()];
  const { refresh, answer } = registerSlowProvider(slot);
  const nextProvider = registerSlowProvider(next);
  const { container, rerender } = await show(menuWith(slot));
  await answer(0, texts('old'));
  refresh();

  rerender(menuWith(next));
  await answer(1, texts('late'));
  expect(container.textContent).toBe('');

  await nextProvider.answer(0, texts('new'));
  expect(container.textContent).toBe('new');
});

test('a provider or a channel that registers late shows up', async () => {
  const slot = newSlot();
  const { container } = await show(menuWith(slot));

  const gathering = answering(async () => [...texts('own'), ...(await requestAllChannels(slot))]);
  registerPlacement(slot.pageId, slot.slotName, gathering);
  await settle();
  expect(container.textContent).toBe('own');

  registerChannel(slot, 'bedside', placing(texts(' bedside')));
  await settle();
  expect(container.textContent).toBe('own bedside');
});

test.each([
  [false, 'a|b', 'a|b|c'],
  [true, 'a|b|', 'a|b|c|'],
])('a section is one list; with a last separator: %s', async (hasLast, without, withSecond) => {
  const { pageId } = newSlot();
  const Menu = parseTypesafeSettingsMenuManifest({ [pageId]: ['One', 'Two'] }).forPageId(pageId);
  registerPlacement(pageId, 'One', placing(lined('a', 'b')));
  const { refresh, answer } = registerSlowProvider({ pageId, slotName: 'Two' });

  const { container } = await show(
    <Menu>
      <FederatedSection slotId2SlotIdx={Menu.slotId2SlotIdx} enableLastSeparator={hasLast}>
        <Menu.Slot slotName="One" />
        <Menu.Slot slotName="Two" />
      </FederatedSection>
    </Menu>,
  );
  expect(container.textContent).toBe(without);

  await answer(0, lined('c'));
  expect(container.textContent).toBe(withSecond);

  act(refresh);
  await answer(1, [{ ...LinedWidget.Id, payload: 'broken' }]);
  expect(container.textContent).toBe(without);
});

test('twenty drawings transform each placement once', async () => {
  const slot = newSlot();
  registerPlacement(slot.pageId, slot.slotName, placing(texts('placed')));
  const page = () => (
    <>
      {menuWith(slot)}
      {localSlot(texts('local'))}
    </>
  );
  const { rerender } = await show(page());

  for (let drawing = 0; drawing < 20; drawing++) rerender(page());

  expect(metrics.values('transformPayload', 'SuccessRate')).toEqual([1, 1]);
});

test('widgets with the same key all show, and all go', async () => {
  const { container, rerender } = await show(localSlot(lined('a', 'a', 'b')));
  expect(container.textContent).toBe('a|a|b');

  rerender(localSlot(lined('b')));
  expect(container.textContent).toBe('b');
});

test('a slot needs a menu', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  expect(() => render(<SettingsSlot slotName="Rows" />)).toThrow(
    'Cannot find SettingsMenu context',
  );
});

test("a device's banners are those of the device that it is given now", async () => {
  deviceErrorBannerGateway.registerImplementation({
    name: 'Lamps',
    canHandle: ({ namespace }) => namespace === 'LAMP',
    query: ({ identifier }) =>
      new BehaviorSubject([
        BannerWidget.createPlacement({ key: 'offline', bodyText: `${identifier} is offline` }),
      ]),
  });
  const bannersOf = (namespace: string, identifier: string) => (
    <DeviceErrorBanners device={{ namespace, identifier }} />
  );

  const { getByTestId, container, rerender } = await show(bannersOf('LAMP', 'Hall'));
  expect(getByTestId('offline').textContent).toBe('Hall is offline');
  rerender(bannersOf('LAMP', 'Desk'));
  expect(container.textContent).toBe('Desk is offline');
  rerender(bannersOf('SCALE', 'Bath'));
  expect(container.textContent).toBe('');
});
