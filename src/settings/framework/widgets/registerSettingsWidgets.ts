import type { WidgetModel } from '../rendering/WidgetModel';
import type { WidgetId } from '../rendering/WidgetRecord';
import { SettingsManager } from '../SettingsManager';
import { DynamicTextExampleWidget, TextExampleWidget } from './examples/exampleWidgets';
import { BannerWidget } from './messages/BannerWidget';
import { BottomSheetContentWidget } from './messages/BottomSheetContentWidget';
import { NavigationWidget } from './rows/NavigationWidget';
import { NavigationWidgetV2 } from './rows/NavigationWidgetV2';
import { SettingHeaderWidget } from './rows/SettingHeaderWidget';
import { SettingSectionItemWidget } from './rows/SettingSectionItemWidget';
import { ToggleWidget } from './toggles/ToggleWidget';
import { ToggleWidgetV2 } from './toggles/ToggleWidgetV2';

/**
 * Registers the catalog and the device widgets, which can't be imported here. Slots that are drawn
 * earlier stay empty.
 */
export function registerSettingsWidgets(
  deviceWidgets: readonly (WidgetModel & { Id: WidgetId })[] = [],
): void {
  const catalogue: typeof deviceWidgets = [
    TextExampleWidget,
    SettingSectionItemWidget,
    NavigationWidget,
    NavigationWidgetV2,
    SettingHeaderWidget,
    ToggleWidget,
    DynamicTextExampleWidget,
    ToggleWidgetV2,
    BottomSheetContentWidget,
    ...deviceWidgets,
    BannerWidget,
  ];
  for (const widget of catalogue) SettingsManager.getInstance().registerWidget(widget.Id, widget);
}
