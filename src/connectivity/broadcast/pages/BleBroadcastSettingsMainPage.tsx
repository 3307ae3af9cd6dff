import { use } from 'react';

import { BleBroadcastSettingContext } from '../setting/BleBroadcastSettingContext';
import { BroadcastPageFrame } from './BroadcastPageFrame';
import { ConnectSection } from './ConnectSection';
import { PairedDevicesSection } from './PairedDevicesSection';

export default function BleBroadcastSettingsMainPage() {
  const { isBleFeatureNumberPairedDevicesSupported } = use(BleBroadcastSettingContext);

  return (
    <BroadcastPageFrame>
      {isBleFeatureNumberPairedDevicesSupported ? <PairedDevicesSection /> : <ConnectSection />}
    </BroadcastPageFrame>
  );
}
