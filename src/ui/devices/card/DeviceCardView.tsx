import { StyleSheet, View } from 'react-native';

import { RivuzeCard } from '#ui/layout';
import { cornerRadius, rivuzeShadowsV2 } from '#ui/tokens';

import { type DeviceCardNavRow, DeviceCardShortcut } from './DeviceCardShortcut';
import { DeviceCardSummary, type DeviceCardSummaryProps } from './DeviceCardSummary';
import { DeviceCardTooltip } from './DeviceCardTooltip';

export interface DeviceCardViewProps extends DeviceCardSummaryProps {
  navRows?: readonly DeviceCardNavRow[];
  /** Whether to show a tooltip that the card can be pressed. */
  showTooltip?: boolean;
  /**
   * Called when the tooltip is dismissed. The caller has to store that, because the card forgets it
   * when it leaves the screen.
   */
  onTooltipDismiss?: () => void;
}

/** A card for a paired device. It has no margins. */
export function DeviceCardView({
  navRows = [],
  showTooltip,
  onTooltipDismiss,
  ...summary
}: DeviceCardViewProps) {
  const opens = summary.onPress !== undefined;

  return (
    <View>
      <RivuzeCard style={[styles.card, opens && rivuzeShadowsV2.shadow200]}>
        <View style={styles.content}>
          <DeviceCardSummary {...summary} />
          {navRows.map((row, index) => (
            <DeviceCardShortcut key={index} {...row} />
          ))}
        </View>
      </RivuzeCard>
      {showTooltip && opens && <DeviceCardTooltip onDismiss={onTooltipDismiss} />}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: 0 },
  // This rounds a pressed row's background. On the card itself, it would cut off the shadow.
  content: { borderRadius: cornerRadius - 1, overflow: 'hidden' },
});
