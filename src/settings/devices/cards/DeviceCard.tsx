/*
 * Draws a device's card from props that follow the device, and adds what those props don't know:
 * whether the tooltip was already dismissed.
 */
import {
  getFirstTimeSunsetSimulationTooltip,
  setFirstTimeDeviceCardTooltip,
} from '#connectivity/sync';
import { createCohortixHook } from '#platform/configuration';
import { describeError, Log } from '#platform/utilities';
import { DeviceCardView } from '#ui/devices';

import { LiveCardProps, type CardChoice } from './LiveCardProps';

const useIsTooltipUnseen = createCohortixHook(getFirstTimeSunsetSimulationTooltip);

/**
 * Doesn't wait for the write, and a failed one is only logged.
 */
function rememberTooltip() {
  setFirstTimeDeviceCardTooltip().catch((error: unknown) =>
    Log.warn('DeviceCard', `The tooltip will show again: ${describeError(error)}`),
  );
}

export default function DeviceCard({ deviceId, cardType }: CardChoice) {
  const isTooltipUnseen = useIsTooltipUnseen();

  // The override comes after the spread, so a tooltip needs both the card's wish and an unseen
  // flag.
  return (
    <LiveCardProps deviceId={deviceId} cardType={cardType}>
      {(card) => (
        <DeviceCardView
          {...card}
          showTooltip={card.showTooltip && isTooltipUnseen}
          onTooltipDismiss={rememberTooltip}
        />
      )}
    </LiveCardProps>
  );
}
