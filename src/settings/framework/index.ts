// Functions for domains that fill a slot.
export { fillDeviceSlot, refreshDeviceSlots } from './placements/deviceSlots';
export type { PlacementProvider, SlotId } from './placements/Placement';
export type { WidgetRecord } from './rendering/WidgetRecord';
export { SettingsManager } from './SettingsManager';

// Widgets for slots. Each has `createPlacement`, and its component is loaded when it's drawn.
export { DynamicTextExampleWidget, TextExampleWidget } from './widgets/examples/exampleWidgets';
export { BannerWidget } from './widgets/messages/BannerWidget';
export { BottomSheetContentWidget } from './widgets/messages/BottomSheetContentWidget';
export { NavigationWidget } from './widgets/rows/NavigationWidget';
export { NavigationWidgetV2 } from './widgets/rows/NavigationWidgetV2';
export { SettingHeaderWidget } from './widgets/rows/SettingHeaderWidget';
export { SettingSectionItemWidget } from './widgets/rows/SettingSectionItemWidget';
export type { StoreNocturoSettingsAction, ToggleAction } from './widgets/toggles/ToggleAction';
export type { ToggleHandlers } from './widgets/toggles/ToggleContext';
export { ToggleWidget } from './widgets/toggles/ToggleWidget';
export { ToggleWidgetV2 } from './widgets/toggles/ToggleWidgetV2';

// Behaviors, which represent code in a payload.
export type { BehaviorPayload } from './behaviors/BehaviorPayload';
export { BridgeBehavior } from './behaviors/kinds/BridgeBehavior';
export { ChainingBehavior } from './behaviors/kinds/ChainingBehavior';
export { ConstantValueBehavior } from './behaviors/kinds/ConstantValueBehavior';
export { CustomCallbackBehavior } from './behaviors/kinds/CustomCallbackBehavior';
export { SelectPropertyBehavior } from './behaviors/kinds/SelectPropertyBehavior';
export { navigateBehavior, switchesOf } from './behaviors/shorthands';

// Components for pages that have slots.
export { DeviceErrorBanners } from './slots/DeviceErrorBanners';
export { FederatedSection } from './slots/FederatedSection';
export { LocalSlot } from './slots/LocalSlot';
export { parseTypesafeSettingsMenuManifest } from './slots/parseTypesafeSettingsMenuManifest';
export { SettingsMenu } from './slots/SettingsMenu';
export { SettingsSlot } from './slots/SettingsSlot';

// Functions for start-up, and for folders with their own widgets.
export { PayloadRejectedError } from './rendering/errors';
export { parseWidgetPayload } from './rendering/parseWidgetPayload';
export type { ParsedWidget, WidgetPosition } from './rendering/WidgetModel';
export { requireCreatePlacementFn, type WidgetId } from './rendering/WidgetRecord';
export { registerSettingsWidgets } from './widgets/registerSettingsWidgets';
