import { useMemo } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import type { SlotPlacement } from '../placements/Placement';
import { SettingsManager } from '../SettingsManager';
import { useSeparatorMode } from './FederatedSection';
import { SharedSlotStateContextProvider } from './SharedSlotState';

export interface SlotStyleProps {
  /** The style of the view around each widget. */
  itemContainerStyle?: StyleProp<ViewStyle>;
}

/**
 * Makes the widgets' keys unique, as they may repeat: two devices of the same model have the same
 * row.
 */
function transformWithDistinctKeys(placement: SlotPlacement) {
  const widgets = SettingsManager.getInstance().transformPayloadForSlot(placement);
  const counts = new Map<string, number>();
  return widgets.map((widget) => {
    const count = (counts.get(widget.uniqueKey) ?? 0) + 1;
    counts.set(widget.uniqueKey, count);
    return { key: `${count}:${widget.uniqueKey}`, widget };
  });
}

/** Draws a placement. Its records are only converted once. */
export function SettingsSlotView(props: SlotStyleProps & { slotPlacement: SlotPlacement }) {
  const { slotPlacement, itemContainerStyle } = props;
  const { renderWidget } = SettingsManager.getInstance();
  const items = useMemo(() => transformWithDistinctKeys(slotPlacement), [slotPlacement]);
  const separatorMode = useSeparatorMode(slotPlacement.slotName, items.length > 0);

  return (
    <SharedSlotStateContextProvider>
      {items.map(({ key, widget }, index) => {
        const hasSeparator = index < items.length - 1 || separatorMode === 'enableLastSeparator';
        const rendered = renderWidget(slotPlacement, widget, hasSeparator);
        return (
          rendered && (
            <View key={key} style={itemContainerStyle}>
              {rendered.renderable}
            </View>
          )
        );
      })}
    </SharedSlotStateContextProvider>
  );
}
