import {
  InsightLoadError,
  insightsFeedMetricsRecorder as feedMetrics,
  insightWidgetDataContextCacheRecorder as cacheMetrics,
} from '../telemetry';
import type { InsightWidget } from './InsightWidget';
import {
  insightsWidgetReadCacheClient as cache,
  isNonSleepReadCacheFeatureEnabled,
  SLEEP_STRATEGY,
} from './readCache';

type InsightSource = (request: { widgetStrategy?: string }) => Promise<InsightWidget[] | undefined>;

interface InsightRequest {
  key: string;
  widgetStrategy?: string;
}

const readCache = feedMetrics.timedFunction('FeedLoadCache')(({
  key,
  widgetStrategy,
}: InsightRequest) => {
  const kept = cacheMetrics.timedFunction('CacheRetrieval')(() =>
    cache.getCachedValue(key, widgetStrategy),
  )();
  cacheMetrics.recordCounter('CacheRetrievalSuccess', 'Count', kept ? 1 : 0);
  feedMetrics.recordCounter('FeedLoadCacheRate', 'Count', kept ? 1 : 0);
  return kept;
});

export function getInsightsDataLoader(source: InsightSource) {
  const askSource = feedMetrics.timedFunctionAsync('FeedLoadSource')(async (
    widgetStrategy?: string,
  ) => {
    feedMetrics.recordCounter('FeedLoadSourceRate', 'Count');
    const widgets = await source({ widgetStrategy });
    if (!widgets) throw new InsightLoadError('No data from source found.');
    return widgetStrategy === SLEEP_STRATEGY ? widgets.slice(0, 1) : widgets;
  });

  return feedMetrics.decorateAsync('FeedDataLoader')(async (request: InsightRequest) => {
    const { key, widgetStrategy } = request;
    if (widgetStrategy === SLEEP_STRATEGY && !(await isNonSleepReadCacheFeatureEnabled())) {
      return askSource(widgetStrategy);
    }
    return readCache(request) ?? cache.fill(key, widgetStrategy, () => askSource(widgetStrategy));
  });
}
