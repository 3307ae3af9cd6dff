import type { PlacementRequest } from '#home/contract';

import type { ClientPlacementStrategy } from './placements/ClientPlacementStrategy';
import type { CustomMetadataProvider } from './placements/customMetadataProviderRegistry';
import type { DataSourceDefinition } from './widgets/dataSourceRegistry';
import type { WidgetTransformer } from './widgets/WidgetTransformer';

/**
 * Describes a feature's widgets to the client. Each feature has one in its
 * `presentationManifest.ts`. Home waits for that file, so renderers should draw components made by
 * `loadWhenShown`.
 */
export interface PresentationManifest {
  name: string;
  /** The revision of each namespace that the feature reads. The service sends nothing newer. */
  schemaVersionMap: Readonly<Record<string, number>>;
  widgetTransformers?: () => readonly WidgetTransformer[];
  /**
   * What could be loaded in advance. The client doesn't do so: a cached slot is only used for
   * exactly the same custom metadata, and pages send more than is known here.
   */
  getPrefetchRequest?: () => PlacementRequest;
  dataSourceDefinitions?: () => readonly DataSourceDefinition[];
  placementStrategies?: () => readonly ClientPlacementStrategy[];
  customMetadataProviders?: () => readonly CustomMetadataProvider[];
}
