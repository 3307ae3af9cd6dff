import type { WidgetRecord } from '../rendering/WidgetRecord';

export interface SlotId {
  pageId: string;
  /** The slot's name, which is unique within its page. */
  slotName: string;
}

export type SlotKey = readonly [pageId: string, slotName: string];

/** Data for providers. So far there are none. */
export type RequestContext = Readonly<Record<string, unknown>>;

type Widgets = readonly WidgetRecord[];

export interface CallbackStrategy {
  type: 'callback';
  callback: (slotKey: SlotKey, context: RequestContext) => Promise<Widgets>;
}

export interface FeatureStrategy {
  type: 'feature';
  featureName: string;
  mapTreatmentToPlacement: Readonly<Record<string, Widgets>>;
  fallbackPlacement: Widgets;
}

interface CapabilityStrategy {
  type: 'capability';
  capability: string;
  /** The widgets to show if any of the person's devices has the capability. */
  supportedCapabilityPlacement: Widgets;
  unsupportedCapabilityPlacement: Widgets;
}

/** How a provider finds its widgets. It's evaluated each time that the slot asks. */
export type PlacementStrategy =
  | { type: 'static'; placement: Widgets }
  | { type: 'empty' }
  | CallbackStrategy
  | FeatureStrategy
  | CapabilityStrategy;

export function isCallbackStrategy(strategy: PlacementStrategy): strategy is CallbackStrategy {
  return strategy.type === 'callback';
}

export interface PlacementProvider<Strategy extends PlacementStrategy = PlacementStrategy> {
  placementProviderName: string;
  strategy: Strategy;
}

/** Makes the slot ask its providers again, wherever it's shown. */
export type RefreshTrigger = () => void;

export interface WidgetPlacement {
  placementProvider: string;
  widget: WidgetRecord;
}

export interface SlotPlacement extends SlotId {
  widgetPlacements: readonly WidgetPlacement[];
  /** Whether widgets are missing, as their provider has failed. */
  isIncomplete?: boolean;
}

export interface GetPlacementsRequest {
  requestContext: RequestContext;
  /** The names of the slots, by page id. */
  pageSlotMappings: Readonly<Record<string, readonly string[]>>;
}

/** A slot's name for maps, lists and the log. */
export function printSlot({ pageId, slotName }: SlotId): string {
  return `${pageId},${slotName}`;
}

export function requestForOneSlot({ pageId, slotName }: SlotId) {
  return {
    getPlacementsRequest: { requestContext: {}, pageSlotMappings: { [pageId]: [slotName] } },
  };
}
