/*
 * Tests the client through its public functions against a simulated service and phone. The first
 * group covers the way from placements to decoded entries, the second the way from records to
 * elements, and the last test the choice of a data source. Before each test the phone is reset and
 * the client started with one transformer, and some tests then start it again with other
 * manifests. Results are checked together with the metrics and log messages that the simulated
 * phone collects.
 */
import { createElement } from 'react';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';

import { SlotLayoutLevel } from '#home/contract';
import { Core, Homepage, Test } from '#presentation/schema';
import { simulatedPresentation } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import {
  answerWith,
  homepage,
  requestFor,
  resetPhone,
  service,
  startClient,
  strategy,
  TOP,
  widget,
} from '../client.fixtures';
import {
  createWidgetTransformer,
  FailureReason,
  getAnalyticsMetadataFromPayload,
  getWidgetComponent,
  getWidgetComponentsForSlotsGenerator,
  getWidgetComponentsForSlotsWithMetrics,
  getWidgetIdFromPayload,
  getWidgetsForSlots,
  LoadingState,
  provideData,
  rivuzePresentationClient,
} from '../index';

const { log, metrics } = simulatedPhone;

const NOT_DECODED = 'failed to transform widget payload to ZPXVersionedObject';

/**
 * The id "throws" makes the renderer fail on demand. Otherwise the page context is spread into the
 * props, where a test can see whether it arrived.
 */
const transformer = createWidgetTransformer(Homepage.HomepageTestWidgetV1, (record, context) => {
  const id = getWidgetIdFromPayload(record);
  if (id === 'throws') throw new Error('Oops');
  return createElement('card', { id, ...context });
});

/**
 * The parameter's name is also the page's key: `feed('scheduled')` asks for `{ Homepage:
 * ['scheduled'], Insights: [] }`. Insights is a page without slots.
 */
const feed = (...Homepage: string[]) => ({
  getPlacementsRequest: { pageSlotMappings: { Homepage, Insights: [] }, requestContext: {} },
});

beforeEach(async () => {
  await resetPhone();
  await startClient({ widgetTransformers: () => [transformer] });
});
// This runs after a failed test too, so fake timers can't carry over to the next one.
afterEach(() => void vi.useRealTimers());

describe('decoding', () => {
  test("a widget comes with what its traits say, and is counted by the request's slots", async () => {
    const [slot] = (await getWidgetsForSlots(feed('guaranteedScheduled', 'scheduled'))) ?? [];

    expect(slot?.widgets).toEqual([
      {
        data: expect.any(Homepage.FeedWhatsNewCardV5),
        identifiableMetadata: { widgetId: 'charging-person-maya' },
        slotLayoutMetadata: { level: SlotLayoutLevel.High, priority: 1 },
        analyticsMetadata: expect.objectContaining({ pageId: 'Homepage', objectType: 'CARD' }),
      },
    ]);
    // The prefix also matches the metrics by slot and by page. The expected list is thus one entry
    // for the whole request, then a slot and its page for each of the two slots, which is why the
    // page appears twice.
    const counted = metrics
      .list()
      .filter((one) => one.methodName.startsWith('GetWidgetsForSlots') && one.metric === 'Success');
    expect(counted.map((one) => one.methodName.replace('GetWidgetsForSlots', ''))).toEqual([
      '',
      '.Homepage.guaranteedScheduled',
      '.Homepage',
      '.Homepage.scheduled',
      '.Homepage',
    ]);
  });

  test('a broken payload and an unknown record fail alone, with one warning each', async () => {
    const [slot] = (await getWidgetsForSlots(feed('scheduled'))) ?? [];

    // `toEqual` ignores undefined fields, so this also shows that the card has neither analytics
    // nor layout metadata.
    expect(slot?.widgets).toEqual([
      { data: expect.any(Homepage.FeedWhatsNewCardV4), identifiableMetadata: expect.anything() },
    ]);
    expect(slot?.failedWidgets.map((one) => one.debugMessage)).toEqual([NOT_DECODED, NOT_DECODED]);
    expect(metrics.values('GetWidgetFromPlacementPayload', 'Success')).toEqual([0]);
    expect(metrics.values('PlacementPayloadWidgetLength.Homepage.scheduled', 'Count')).toEqual([1]);
    expect([log.messages({ level: 'error' }), log.messages({ level: 'warn' })]).toEqual([
      [],
      [expect.stringContaining('FeedWhatsNewCard-5'), expect.stringContaining('FeedRiddleCard-5')],
    ]);
  });

  test('placements and widgets of the wrong form become failed widgets', async () => {
    // The payload is the record as JSON text. The widget placed without this wrapping is one of
    // the two failures expected in the top slot, and null is the other.
    const serialized = { widgetName: 'W', widgetVersion: 1, payload: JSON.stringify(widget('ok')) };
    const placed = (one: unknown) => ({ placementProvider: 'Service', widget: one });
    answerWith({
      placements: [
        { ...TOP, widgetPlacements: [null, placed(widget('unwrapped')), placed(serialized)] },
        { pageId: 'Page', slotName: 'bottom', widgetPlacements: 'none' },
        7,
      ],
    });

    const slots = await getWidgetsForSlots(requestFor(['top', 'bottom']));

    // A list of placements that is a text gives its slot one failure. The 7 names no slot at all,
    // so its failure is listed under "Unknown".
    expect(
      slots?.map((one) => [one.slotName, one.widgets.length, one.failedWidgets.length]),
    ).toEqual([
      ['top', 1, 2],
      ['bottom', 0, 1],
      ['Unknown', 0, 1],
    ]);
  });

  test('a priority may be a member, and a value of the wrong kind is absent', async () => {
    // `JSON.parse` returns `any`, so the compiler accepts this number where the traits declare a
    // text.
    const wrong = JSON.parse('7');
    const card = new Homepage.FeedWhatsNewCardV5({
      identifiableTrait: new Core.IdentifiableTraitV4({ widgetId: wrong }),
      analyticsDataTrait: new Core.AnalyticsDataTraitV5({
        contentId: 'kept',
        objectName: null,
        domainName: wrong,
      }),
      slotLayoutMetadataTrait: new Homepage.SlotLayoutMetadataTraitV5({
        priority: Homepage.PriorityV3.LOW,
      }),
    });
    simulatedPresentation.place(TOP, [card]);

    const entry = (await getWidgetsForSlots(requestFor(['top'])))?.[0]?.widgets[0];

    expect(entry?.identifiableMetadata).toBeUndefined();
    // LOW is a member with the int value 3, and that number is what's read. `toStrictEqual` would
    // also fail on a `level` key that is present but undefined.
    expect(entry?.slotLayoutMetadata).toStrictEqual({ priority: 3 });
    expect(getAnalyticsMetadataFromPayload(card)).toStrictEqual({ contentId: 'kept' });
  });

  test('a slot that several sources fill is one result', async () => {
    simulatedPresentation.place({ ...TOP, slotSource: 'ClientAndServer' }, [widget('server')]);
    await startClient({
      placementStrategies: () => [strategy('Phone', async () => [widget('own')])],
    });

    // `toMatchObject` compares the lengths of arrays, so this demands exactly one slot with
    // exactly two widgets.
    expect(await getWidgetsForSlots(requestFor(['top']))).toMatchObject([{ widgets: [{}, {}] }]);
  });
});

describe('rendering', () => {
  test("gives the page's context, and lists what fails after what didn't decode", async () => {
    // The text "{" is incomplete JSON, so this widget fails in decoding and never reaches a
    // renderer.
    const broken = { ...widget('broken').toJSON(), rawPayload: '{' };
    const unregistered = new Homepage.FeedWhatsNewCardV1({});
    simulatedPresentation.place(TOP, [widget('throws'), unregistered, broken, widget('a b!')]);

    const slots = [];
    const options = { pageContext: { session: 3 } };
    for await (const batch of getWidgetComponentsForSlotsGenerator(requestFor(['top']), options)) {
      slots.push(...batch);
    }

    // The broken widget was placed third but is the first failure, as `renderSlot` appends its own
    // failures to those of decoding.
    expect(slots).toMatchObject([
      {
        widgets: [{ data: { props: { id: 'a b!', session: 3 } } }],
        failedWidgets: [
          { debugMessage: NOT_DECODED },
          { debugMessage: expect.stringContaining('Homepage-HomepageTestWidget-1') },
          { debugMessage: expect.stringContaining('Homepage-FeedWhatsNewCard-1') },
        ],
      },
    ]);
    // The three values are for the two records that failed to render and the one that did. The
    // broken one isn't counted here.
    expect(metrics.values('GetRenderableWidget.Page.top', 'Success')).toEqual([0, 0, 1]);
    // The id "a b!" loses its space and exclamation mark in the metric's name, while the element
    // above keeps it whole.
    expect(metrics.values('GetRenderableWidget.widgetId:ab', 'Success')).toEqual([1]);
    expect(metrics.values('GetWidgetComponentsForSlotsGenerator', 'Success')).toEqual([1]);
  });

  test('the generator counts a failure, and an early stop not at all', async () => {
    service.loseAnswer();
    const stopped = getWidgetComponentsForSlotsGenerator(requestFor(['top']));
    await stopped.next();
    // This ends the generator where it waits after its first batch, so it neither completes nor
    // fails.
    await stopped.return();

    const failing = getWidgetComponentsForSlotsGenerator(requestFor(['top']));
    await failing.next();
    // The first batch still arrives. The lost answer only shows when the second one is requested.
    await expect(failing.next()).rejects.toThrow('Network request failed');

    expect(metrics.values('GetWidgetsForSlotsGenerator', 'Success')).toEqual([0]);
    expect(metrics.values('GetWidgetComponentsForSlotsGenerator', 'Success')).toEqual([0]);
  });

  test('a span that left the foreground has no latency', async () => {
    service.delay(50);
    // Not awaited yet, so that the app goes to the background while the delayed answer is pending.
    const rendering = getWidgetComponentsForSlotsWithMetrics(requestFor(['top']));
    simulatedPhone.appState.set('background');
    await rendering;

    // The array's length counts here too: a latency metric beside the success would fail the test.
    expect(metrics.list('GetWidgetComponentsForSlots')).toMatchObject([{ metric: 'Success' }]);
  });

  test("a manifest that throws costs no other's widgets", async () => {
    const widgetTransformers = () => {
      throw new Error('Oops');
    };
    await rivuzePresentationClient.initialize([
      { ...homepage, widgetTransformers },
      { ...homepage, widgetTransformers: () => [transformer] },
    ]);

    // Without a page context the spread adds nothing, so the id is the only prop.
    expect(getWidgetComponent(widget('one'))?.props).toEqual({ id: 'one' });
    expect(getWidgetComponent(widget('throws'))).toBeNull();
  });
});

test('data comes from the first source of that id that can handle the field', async () => {
  const field = Test.TestDataBoundPropV1.identifier;
  // Each source answers with its own label and the arguments it got, so the result tells which one
  // was read.
  const source = (dataId: string, canHandle: boolean, said: string) => ({
    dataId,
    canHandleField: () => canHandle,
    readData: (_: unknown, args: unknown) => ({
      loadingState: LoadingState.Success,
      data: [said, args],
    }),
  });
  await startClient({
    dataSourceDefinitions: () => [
      source('sleep', true, 'other id'),
      source('steps', false, 'other field'),
      source('steps', true, 'first'),
      source('steps', true, 'second'),
    ],
  });

  // "sleep" has another id and the first "steps" source can't handle the field, so the third is
  // read, and the fourth is never reached.
  expect(provideData('steps', field, 7)().data).toEqual(['first', 7]);
  // A missing source is reported as a failed state instead of an exception.
  expect(provideData('weight', field)()).toEqual({
    loadingState: LoadingState.Failed,
    failureInfo: {
      failureReason: FailureReason.NoDataSourceFound,
      failureMessage: 'No data source found for field: Test-TestDataBoundProp-1',
    },
  });
  expect(metrics.values('DataSourceRegistry:dataSourceFound', 'Success')).toEqual([1, 0]);
});
