import { DateTime } from 'luxon';

import { loadWhenShown } from '#core/manifest';
import {
  type CardBatches,
  type LoadedCard,
  type PresentableDataRequest,
  type RegisteredCard,
  type RememberedForm,
  SlotLayoutLevel,
} from '#home/contract';

import { isWithinDataDeletionPeriod } from '../../domain/dataDeletion';
import { getInsightsDataLoader } from '../../domain/getInsightsDataLoader';
import { type InsightWidget, InsightWidgetSchema } from '../../domain/InsightWidget';
import { getCacheKey, SLEEP_STRATEGY } from '../../domain/readCache';
import { getInsightsWidgets } from '../../domain/service/getInsightsWidgets';
import { insightsFeedMetricsRecorder as metrics } from '../../telemetry';

const component = loadWhenShown(async () => ({
  default: (await import('./InsightsFeedCard')).InsightsFeedCard,
}));

const STRATEGY_BY_KEY = new Map([
  [getCacheKey(SLEEP_STRATEGY), SLEEP_STRATEGY],
  [getCacheKey(), undefined],
]);

const loadInsights = getInsightsDataLoader(getInsightsWidgets);

async function describeRemembered(): Promise<RememberedForm> {
  // Remembered insights from before a deletion of data must not come back, however soon the next
  // start is.
  const getBasis = async () => ((await isWithinDataDeletionPeriod()) ? 'deletion' : '');
  return { data: InsightWidgetSchema, getBasis };
}

// The cards have no skeleton, as on many days there is no insight.
const listCards = metrics.timedFunction('FeedRegister')(() =>
  [...STRATEGY_BY_KEY.keys()].map((key): RegisteredCard => ({
    key,
    component,
    slotType: 'feed',
    loadsAtOnce: true,
    remembered: describeRemembered,
    slotLayoutMetadata: { level: SlotLayoutLevel.High },
  })),
);

const loadCards = metrics.timedFunctionAsync('FeedLoad')(async (key: string) => {
  // During a deletion, the service may still use data that the person wants gone.
  if (await isWithinDataDeletionPeriod()) return [];

  const endOfToday = DateTime.now().endOf('day');
  const widgets = await loadInsights({ key, widgetStrategy: STRATEGY_BY_KEY.get(key) });
  return widgets.map((widget, index): LoadedCard<InsightWidget> => ({
    key: `${key}/${index}`,
    // A new object for each load, even from the cache: a card tells loads apart by their template.
    data: { ...widget, template: { ...widget.template } },
    // An insight is about last night, or about the week up to today.
    slotLayoutMetadata: { expirationDate: endOfToday },
  }));
});

export async function* registerPresentableData(): CardBatches<RegisteredCard> {
  yield listCards();
}

export async function* loadPresentableData(
  _request: PresentableDataRequest,
  { key }: RegisteredCard,
): CardBatches<LoadedCard> {
  if (STRATEGY_BY_KEY.has(key)) yield await loadCards(key);
}
