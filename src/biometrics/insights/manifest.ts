import { type DomainManifest, loadWhenShown } from '#core/manifest';
import { lazyListener } from '#home/contract';

import { insightsActionCreators } from './actions';
import { InsightWidgetDataContextProvider } from './domain/InsightWidgetDataContext';
import { insightsReducer, insightsShouldHandleAction } from './store';

declare module '#core/navigation' {
  interface PageParams {
    InsightsWeeklyReportPage: undefined;
    FitnessPlanWeeklyReportPage: undefined;
  }
}

const page = (load: Parameters<typeof loadWhenShown<object>>[0]) => ({
  screen: loadWhenShown(load),
  options: { headerShown: false },
});

const FitnessPlanWeeklyReportPage = page(() => import('./report/FitnessPlanWeeklyReportPage'));

const insightsHomePageUpdateListener = lazyListener(
  'insights',
  () => import('./feed/home/listener'),
);

export const insightsManifest = {
  name: 'Insights',
  pages: {
    InsightsWeeklyReportPage: page(() => import('./report/InsightsWeeklyReportPage')),
    FitnessPlanWeeklyReportPage,
  },
  debugPages: {
    InsightsHelloWorld: page(() => import('./developer/InsightsHelloWorldPage')),
    ImageAssetsDebugPage: page(() => import('./developer/ImageAssetsDebugPage')),
    InsightsServiceDebugPage: page(() => import('./developer/InsightsServiceDebugPage')),
    InsightsWeeklyReportDebugPage: page(() => import('./report/InsightsWeeklyReportPage')),
    FitnessPlanWeeklyReportDebugPage: page(
      () => import('./developer/FitnessPlanWeeklyReportDebugPage'),
    ),
    FitnessPlanWeeklyReportPage,
  },
  contextProviders: [InsightWidgetDataContextProvider],
  // The registry doesn't mount this slice.
  store: {
    domainFieldName: 'insights',
    reducer: insightsReducer,
    actionCreators: insightsActionCreators,
    shouldHandleAction: insightsShouldHandleAction,
  },
  async prepare() {
    const nights = await import('./domain/subscribeToSleepSummaryRefreshedCallback');
    nights.subscribeToSleepSummaryRefreshedCallback();
  },
  onAppDataDeletionRequested: async () =>
    (await import('./domain/dataDeletion')).handleDataDeletion(),
  homePageUpdateListener: insightsHomePageUpdateListener,
  domainHubUpdateListener: lazyListener('insights', () => import('./feed/hub/listener')),
} satisfies DomainManifest;
