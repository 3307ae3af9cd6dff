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
    // A build without an address for the service fails here, once, and not at every call.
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
  // A manifest that throws costs its own feature's widgets, and no other's.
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
  // The shell doesn't wait. A failure is logged, and reaches whoever asks for placements.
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

/** What one stage has said doesn't hold for another. */
function switchStage(stage: Stage | undefined): void {
  ZpcConfig.setStageOverride(stage);
  void placementStrategyOrchestrator.clearCache();
  if (initPromise) slotConfigurationRegistry.initialize();
}

export interface RivuzePresentationClient {
  /** For each beginning of the main experience. Requests may follow at once: they wait for it. */
  initialize(manifests?: Manifests): Promise<void>;
  /** Yields as each source delivers: a slot may come several times. Nothing before `initialize`. */
  getPlacementsGenerator(request: WidgetRequest): AsyncGenerator<Placement[], void>;
  /** The same gathered, with one placement for each slot. */
  callGetPlacements(request: WidgetRequest): Promise<Placement[] | undefined>;
  /** The last answers that the phone has kept, without asking for newer ones. */
  recallPlacements(request: WidgetRequest): Promise<Placement[]>;
  /** One call of the service, past cache and strategies. */
  makePlacementRequest(request: PlacementRequest): AsyncGenerator<Placement[], void>;
  callGetSlotConfigurations: typeof callGetSlotConfigurations;
  getDefaultSupportedSchemas: typeof getDefaultSupportedSchemas;

  getStage(): Stage;
  /** Until `resetClient` or the next start. It empties the cache. */
  overrideStage(stage: Stage): void;
  /** Back to the build's own stage, with an empty cache. */
  resetClient(): void;
  /** Also before `initialize`. Requests that are under way fail with `AnswerDroppedError`. */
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
