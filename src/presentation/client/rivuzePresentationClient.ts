import type { PlacementRequest } from '#home/contract';

import { awaitOnPromiseWithMetrics } from './awaitOnPromiseWithMetrics';
import { messageOf } from './errors';
import { log } from './log';
import { zpcMetricRecorder } from './metrics';
import { aggregatePlacements, type Placement } from './Placement';
import { customMetadataProviderRegistry } from './placements/customMetadataProviderRegistry';
import { placementStrategyOrchestrator } from './placements/placementStrategyOrchestrator';
import { placementStrategyRegistry } from './placements/placementStrategyRegistry';
import { slotConfigurationRegistry } from './placements/slotConfigurationRegistry';
import type { PresentationManifest } from './PresentationManifest';
import { callGetSlotConfigurations, makePlacementRequest } from './service/calls';
import { getDefaultSupportedSchemas, setSupportedSchemas } from './service/supportedSchemas';
import { type Stage, ZpcConfig } from './service/ZpcConfig';
import type { WidgetRequest } from './WidgetRequest';
import { dataSourceRegistry } from './widgets/dataSourceRegistry';
import { registeredWidgets } from './widgets/registeredWidgets';

type Manifests = readonly PresentationManifest[];

let initPromise: Promise<void> | undefined;

async function getInitializePromise(manifests: Manifests): Promise<void> {
  try {
    setSupportedSchemas(manifests.map(({ schemaVersionMap }) => schemaVersionMap));
    // If the build has no address for the service, this fails here once, instead of at every call.
    ZpcConfig.getPresentationServiceEndpoint();
    await placementStrategyOrchestrator.initialize();
    zpcMetricRecorder.recordCounter('ZpcInitializationPromise', 'Success', 1);
  } catch (error) {
    log.error(`[@getInitializePromise]: initialization failed: ${messageOf(error)}`);
    zpcMetricRecorder.recordCounter('ZpcInitializationPromise', 'Success', 0);
    throw error;
  }
}

function fillRegistries(manifests: Manifests): void {
  // Collects items from all manifests. If one throws, only its own feature's widgets are missing.
  const collect = <Item>(ask: (manifest: PresentationManifest) => readonly Item[] | undefined) =>
    manifests.flatMap((manifest) => {
      try {
        return ask(manifest) ?? [];
      } catch (error) {
        log.error(`The presentation manifest ${manifest.name} failed: ${messageOf(error)}`);
        return [];
      }
    });

  registeredWidgets.initialize(collect((one) => one.widgetTransformers?.()));
  dataSourceRegistry.initialize(collect((one) => one.dataSourceDefinitions?.()));
  placementStrategyRegistry.initialize(collect((one) => one.placementStrategies?.()));
  customMetadataProviderRegistry.initialize(collect((one) => one.customMetadataProviders?.()));
}

function initialize(manifests: Manifests = []): Promise<void> {
  initPromise = getInitializePromise(manifests);
  // The shell doesn't wait for this. A failure is logged, and requests for placements get it too.
  initPromise.catch(() => {});

  fillRegistries(manifests);
  slotConfigurationRegistry.initialize();
  return initPromise;
}

async function* getPlacementsGenerator(request: WidgetRequest): AsyncGenerator<Placement[], void> {
  if (!initPromise) {
    log.warn(
      '[@getPlacementsGenerator]: initPromise is undefined. Too early to call getPlacements',
    );
    return;
  }
  const slots = JSON.stringify(request.getPlacementsRequest.pageSlotMappings);
  await awaitOnPromiseWithMetrics('getPlacements:awaitOnInitializePromise')({
    promiseToAwaitOn: initPromise,
    dataForLogging: `[@getPlacementsGenerator]: requesting placements for [${slots}]. initializePromise is: `,
    rethrowError: true,
  });
  yield* placementStrategyOrchestrator.getPlacements(request);
}

async function recallPlacements(request: WidgetRequest): Promise<Placement[]> {
  await initPromise;
  return placementStrategyOrchestrator.recallPlacements(request);
}

async function callGetPlacements(request: WidgetRequest): Promise<Placement[] | undefined> {
  const batches: Placement[][] = [];
  for await (const batch of getPlacementsGenerator(request)) batches.push(batch);
  return batches.length > 0 ? aggregatePlacements(batches.flat()) : undefined;
}

/** Changes the service's stage. Answers of the other stage are dropped. */
function switchStage(stage: Stage | undefined): void {
  ZpcConfig.setStageOverride(stage);
  void placementStrategyOrchestrator.clearCache();
  if (initPromise) slotConfigurationRegistry.initialize();
}

export interface RivuzePresentationClient {
  /**
   * Initializes the client each time the main experience begins. Requests may follow at once, as
   * they wait for it.
   */
  initialize(manifests?: Manifests): Promise<void>;
  /**
   * Yields placements as each source delivers them, so a slot may come several times. Before
   * `initialize`, it yields nothing.
   */
  getPlacementsGenerator(request: WidgetRequest): AsyncGenerator<Placement[], void>;
  /** Returns all placements together, with one for each slot. */
  callGetPlacements(request: WidgetRequest): Promise<Placement[] | undefined>;
  /** The last answers that the phone has stored. It doesn't request newer ones. */
  recallPlacements(request: WidgetRequest): Promise<Placement[]>;
  /** Sends one request to the service, without the cache and the strategies. */
  makePlacementRequest(request: PlacementRequest): AsyncGenerator<Placement[], void>;
  callGetSlotConfigurations: typeof callGetSlotConfigurations;
  getDefaultSupportedSchemas: typeof getDefaultSupportedSchemas;

  getStage(): Stage;
  /** Changes the stage until `resetClient` or the next start, and empties the cache. */
  overrideStage(stage: Stage): void;
  /** Returns to the build's own stage, and empties the cache. */
  resetClient(): void;
  /**
   * Empties the cache. This also works before `initialize`. Requests that are under way fail with
   * `AnswerDroppedError`.
   */
  clearCache(): Promise<void>;
}

export const rivuzePresentationClient: RivuzePresentationClient = {
  initialize,
  getPlacementsGenerator,
  callGetPlacements,
  recallPlacements,
  makePlacementRequest,
  callGetSlotConfigurations,
  getDefaultSupportedSchemas,
  getStage: ZpcConfig.getStage,
  overrideStage: switchStage,
  resetClient: () => switchStage(undefined),
  clearCache: placementStrategyOrchestrator.clearCache,
};
