import type { PlacementRequest } from '#home/contract';

import type { ClientPlacementStrategy } from './placements/ClientPlacementStrategy';
import type { CustomMetadataProvider } from './placements/customMetadataProviderRegistry';
import type { DataSourceDefinition } from './widgets/dataSourceRegistry';
import type { WidgetTransformer } from './widgets/WidgetTransformer';

/**
 * How a feature teaches the client its widgets, in its `presentationManifest.ts`. Home waits for
 * that file, so its renderers draw components that are made by `loadWhenShown`.
 */
export interface PresentationManifest {
  name: string;
  /** The revision of each namespace that the feature reads. The service sends nothing newer. */
  schemaVersionMap: Readonly<Record<string, number>>;
  widgetTransformers?: () => readonly WidgetTransformer[];
  /**
   * What would be worth fetching ahead. The client doesn't do so: a cached slot serves only the
   * very custom metadata that it was fetched with, and the pages send more than is known here.
   */
  getPrefetchRequest?: () => PlacementRequest;
  dataSourceDefinitions?: () => readonly DataSourceDefinition[];
  placementStrategies?: () => readonly ClientPlacementStrategy[];
  customMetadataProviders?: () => readonly CustomMetadataProvider[];
}
