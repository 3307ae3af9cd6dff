import type { WidgetRecord } from '../rendering/WidgetRecord';

export interface SlotId {
  pageId: string;
  /** Unique within its page. */
  slotName: string;
}

export type SlotKey = readonly [pageId: string, slotName: string];

/** Empty, so far. */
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
  /** When any of the person's devices has it. */
  supportedCapabilityPlacement: Widgets;
  unsupportedCapabilityPlacement: Widgets;
}

/** How a provider comes by its widgets. It is followed anew each time the slot asks. */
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

/** Makes the slot ask again, wherever it is shown. */
export type RefreshTrigger = () => void;

export interface WidgetPlacement {
  placementProvider: string;
  widget: WidgetRecord;
}

export interface SlotPlacement extends SlotId {
  widgetPlacements: readonly WidgetPlacement[];
  /** The widgets of a provider that has failed are missing. */
  isIncomplete?: boolean;
}

export interface GetPlacementsRequest {
  requestContext: RequestContext;
  /** The slot names that are wanted, by page id. */
  pageSlotMappings: Readonly<Record<string, readonly string[]>>;
}

/** A slot's name in maps, lists and the log. */
export function printSlot({ pageId, slotName }: SlotId): string {
  return `${pageId},${slotName}`;
}

export function requestForOneSlot({ pageId, slotName }: SlotId) {
  return {
    getPlacementsRequest: { requestContext: {}, pageSlotMappings: { [pageId]: [slotName] } },
  };
}
