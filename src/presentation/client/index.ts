// Functions for requesting widgets.
export { ClientNetworkError, MapTokenError } from './errors';
export type { ClientPlacementStrategy } from './placements/ClientPlacementStrategy';
export { mergeAllRequests, type WidgetRequest } from './WidgetRequest';
export {
  getWidgetComponentsForSlotsGenerator,
  getWidgetComponentsForSlotsWithMetrics,
  getWidgetsForSlots,
  recallWidgetComponents,
} from './widgets/getWidgetsForSlots';
export { getWidgetsOfPage } from './widgets/getWidgetsOfPage';
export type { SlotWidgetResult, WidgetEntry, WidgetFailure } from './widgets/SlotWidgetResult';

// Functions for reading records.
export {
  type DataSourceDefinition,
  type DataSourceResult,
  FailureReason,
  LoadingState,
  provideData,
} from './widgets/dataSourceRegistry';
export { getWidgetComponent, registeredWidgets } from './widgets/registeredWidgets';
export { getAnalyticsMetadataFromPayload, getWidgetIdFromPayload } from './widgets/traits';

// Functions for presentation manifests.
export type { PresentationManifest } from './PresentationManifest';
export {
  createWidgetTransformer,
  type PageContext,
  type WidgetTransformer,
} from './widgets/WidgetTransformer';

// Functions for the shell and the developer pages.
export { ZPC_CACHE_KEY } from './cache/persistentCache';
export { platformDependencies, setZpcDependencies, type ZpcDependencies } from './dependencies';
export {
  rivuzePresentationClient,
  type RivuzePresentationClient,
} from './rivuzePresentationClient';
export type { Stage } from './service/ZpcConfig';

// Functions for keys and metric names.
export { QMTR_REGEX_PATTERN, sanitizeString } from './sanitizeString';
export { stableStringify } from './stableStringify';
