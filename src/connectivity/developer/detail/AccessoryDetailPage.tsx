/*
 * Shows one band in three views: its information, its settings and its firmware update. The page
 * owns the chosen view and the update's state, while `useDebugBand` supplies the band and its
 * events.
 */
import { useState } from 'react';

import { Connectivity } from '#connectivity/accessory';

import { BandInformation } from '../parts/BandInformation';
import { ButtonRow } from '../parts/ButtonRow';
import { ConnectivityDebugButton } from '../parts/ConnectivityDebugButton';
import { PlainPage } from '../parts/PlainPage';
import { useDebugBand, type DebugBand } from '../parts/useDebugBand';
import { AccessorySettingPage } from './AccessorySettingPage';
import { FirmwareUpdateView, type FirmwareUpdate } from './FirmwareUpdateView';

const VIEWS = ['Info', 'Settings', 'OTA'] as const;

/**
 * Returns nothing without a band, as both operations need one.
 */
function ConnectionButton({ band: { accessory, accessoryStatus } }: { band: DebugBand }) {
  if (!accessory) return null;

  // Every status other than "Disconnected" offers a reset, including one that isn't known yet.
  const [text, operation] =
    accessoryStatus === 'Disconnected'
      ? (['Connect', 'connectAccessory'] as const)
      : (['Reset Connection', 'resetConnection'] as const);

  // The result isn't needed, as it shows in the session's events.
  return (
    <ConnectivityDebugButton
      text={text}
      onTap={() => void Connectivity[operation](accessory).catch(() => {})}
    />
  );
}

export default function AccessoryDetailPage() {
  const [currentView, setView] = useState<(typeof VIEWS)[number]>('Info');
  // Kept here and not in the update view, which is unmounted when another view is chosen. Progress
  // therefore carries on and is still there on returning to "OTA".
  const [update, setUpdate] = useState<FirmwareUpdate>({ state: 'Idle' });
  const band = useDebugBand({
    blocks: ['deviceInformation', 'deviceConfiguration', 'firmwareInformation'],
    // Other event types pass through without touching the update's state.
    onEvent({ payloadType, payloadValue }) {
      if (payloadType === 'FirmwareUpdateStatusEvent') setUpdate(payloadValue);
    },
  });

  return (
    <PlainPage title="Band details">
      <ButtonRow buttons={VIEWS.map((view) => [view, () => setView(view)])} />
      {currentView === 'Info' && (
        <>
          <BandInformation band={band} />
          <ConnectionButton band={band} />
        </>
      )}
      {currentView === 'Settings' && <AccessorySettingPage accessory={band.accessory} />}
      {currentView === 'OTA' && <FirmwareUpdateView band={band} update={update} />}
    </PlainPage>
  );
}
