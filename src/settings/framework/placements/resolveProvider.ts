import { DeviceCapabilityStore } from '#connectivity/devices';
import { getFeatureTreatments } from '#platform/configuration';

import { log } from '../log';
import type { WidgetRecord } from '../rendering/WidgetRecord';
import { settingsMetrics } from '../settingsMetrics';
import type {
  FeatureStrategy,
  PlacementProvider,
  PlacementStrategy,
  RequestContext,
  SlotKey,
  SlotPlacement,
} from './Placement';

async function chooseByTreatment(strategy: FeatureStrategy) {
  const { featureName, mapTreatmentToPlacement, fallbackPlacement } = strategy;
  const { treatmentData } = await getFeatureTreatments({ features: [{ name: featureName }] });
  const treatment = treatmentData[featureName];

  const entry = Object.entries(mapTreatmentToPlacement).find(([name]) => name === treatment);
  if (entry) return entry[1];

  log.error(`Unexpected treatment ${treatment} received from FGS feature ${featureName}`);
  return fallbackPlacement;
}

async function followStrategy(
  slotKey: SlotKey,
  context: RequestContext,
  strategy: PlacementStrategy,
): Promise<readonly WidgetRecord[]> {
  switch (strategy.type) {
    case 'static':
      return strategy.placement;
    case 'empty':
      return [];
    case 'callback':
      return strategy.callback(slotKey, context);
    case 'feature':
      return chooseByTreatment(strategy);
    case 'capability': {
      const devices = await DeviceCapabilityStore.getDevicesWithCapability(strategy.capability);
      return devices.length > 0
        ? strategy.supportedCapabilityPlacement
        : strategy.unsupportedCapabilityPlacement;
    }
  }
}

/**
 * Finds a provider's widgets. Never rejects, so that one domain's failure doesn't affect the
 * others.
 */
async function resolveStrategy(...[slotKey, context, strategy]: Parameters<typeof followStrategy>) {
  const measured = settingsMetrics.decorateAsync(`resolveStrategy.${strategy.type}`);
  try {
    return await measured(followStrategy)(slotKey, context, strategy);
  } catch {
    // The measuring function has already logged the cause.
    log.error(
      `Strategy resolution failed for placement(${slotKey.join()}), continuing with empty list`,
    );
    return undefined;
  }
}

export const resolveProvider = settingsMetrics.decorateAsync('resolveProvider')(async (
  slotKey: SlotKey,
  context: RequestContext,
  { placementProviderName, strategy }: PlacementProvider,
): Promise<SlotPlacement> => {
  const [pageId, slotName] = slotKey;
  const widgets = await resolveStrategy(slotKey, context, strategy);
  const widgetPlacements = (widgets ?? []).map((widget) => ({
    placementProvider: placementProviderName,
    widget,
  }));
  return { pageId, slotName, widgetPlacements, isIncomplete: !widgets };
});
