import { screen } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import {
  BannerWidget,
  NavigationWidgetV2,
  PayloadRejectedError,
  registerSettingsWidgets,
  SettingsManager,
  TextExampleWidget,
  type WidgetRecord,
} from '..';
import { localSlot, show, texts } from '../framework.fixtures';

const { log, metrics } = simulatedPhone;
const { renderWidget, resolveWidgets, Widget } = SettingsManager.getInstance();

const slot = { pageId: 'Page', slotName: 'Local' };
const text = (payload: string) => ({ ...TextExampleWidget.Id, payload });
const counted = (method: string) =>
  metrics.list(method).map(({ metric, value }) => `${metric} ${value}`);

beforeEach(() => registerSettingsWidgets());

test.each<[string, WidgetRecord, string]>([
  ['is no JSON', text('{'), 'ParsePayloadError'],
  ['is no object', text('null'), 'PayloadTransformError'],
  ['has no key', text('{"text":"x"}'), 'PayloadTransformError'],
  ['has a field of another kind', text('{"key":"k","text":{}}'), 'PayloadTransformError'],
  ['is of another version', { ...text('{}'), version: 1 }, 'WidgetNotFoundError'],
  ['lacks its text', { ...BannerWidget.Id, payload: '{"key":"k"}' }, 'PayloadTransformError'],
  [
    'has a text for an operation',
    { ...NavigationWidgetV2.Id, payload: '{"key":"k","name":"Row","onPress":"go"}' },
    'PayloadTransformError',
  ],
])('a widget that %s is missing, and those around it show', async (_, broken, counter) => {
  const { container } = await show(localSlot([...texts('a'), broken, ...texts('b')]));

  expect(container.textContent).toBe('ab');
  expect(counted('transformPayload')).toEqual([
    'SuccessRate 1',
    `${counter} 1`,
    'SuccessRate 0',
    'SuccessRate 1',
  ]);
  expect(log.messages({ level: 'error' })).toEqual([
    expect.stringContaining('Error when transform payload in "Page"@"Local": '),
  ]);
});

test("a widget rejects another's payload", () => {
  const input = { id: BannerWidget.Id, data: { key: 'k', text: 'x' } };
  expect(() => TextExampleWidget.transformPayload(input)).toThrow(PayloadRejectedError);
});

test('the position decides about the separator, whatever the payload says', () => {
  const widgetPlacements = [false, false, true].map((isSeparatorEnabled, index) => ({
    placementProvider: 'Domain',
    widget: TextExampleWidget.createPlacement({ key: `k${index}`, text: '', isSeparatorEnabled }),
  }));

  const [resolved] = resolveWidgets([{ ...slot, widgetPlacements }]);

  expect(resolved?.resolvedWidgets).toMatchObject([
    { key: 'k0', renderable: { props: { isSeparatorEnabled: true } } },
    { key: 'k1', renderable: { props: { isSeparatorEnabled: true } } },
    { key: 'k2', renderable: { props: { isSeparatorEnabled: false } } },
  ]);
});

test('a failed rendering is counted for its slot too', () => {
  const id = { ...TextExampleWidget.Id, name: 'Unknown' };

  expect(renderWidget(slot, { id, uniqueKey: 'k', renderingProps: {} }, true)).toBeUndefined();
  expect(counted('renderWidget')).toEqual(['WidgetNotFoundError 1', 'SuccessRate 0']);
  expect(counted('renderWidget.Page.Local')).toEqual(['WidgetNotFoundError 1']);
});

test('a widget can be drawn without a slot', async () => {
  await show(<Widget id={TextExampleWidget.Id} data={{ key: 'k', text: 'Alone' }} />);
  screen.getByText('Alone');
});
