import { StyleSheet, View } from 'react-native';

import { RivuzeCard } from '#ui/layout';
import { cornerRadius, rivuzeShadowsV2 } from '#ui/tokens';

import { type DeviceCardNavRow, DeviceCardShortcut } from './DeviceCardShortcut';
import { DeviceCardSummary, type DeviceCardSummaryProps } from './DeviceCardSummary';
import { DeviceCardTooltip } from './DeviceCardTooltip';

export interface DeviceCardViewProps extends DeviceCardSummaryProps {
  navRows?: readonly DeviceCardNavRow[];
  /** Tells that the card can be pressed, if it can. */
  showTooltip?: boolean;
  /** The card forgets the dismissal when it leaves the screen: to remember it is the caller's. */
  onTooltipDismiss?: () => void;
}

/** A paired device. It brings no gutters. */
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
  // Rounds a pressed row's tint. On the card itself it would cut off the shadow.
  content: { borderRadius: cornerRadius - 1, overflow: 'hidden' },
});
