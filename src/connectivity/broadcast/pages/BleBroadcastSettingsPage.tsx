import { BroadcastPageFrame } from './BroadcastPageFrame';
import { ConnectSection } from './ConnectSection';

/** The settings of the heart-rate broadcast, for firmware that doesn't count its paired devices. */
export default function BleBroadcastSettingsPage() {
  return (
    <BroadcastPageFrame>
      <ConnectSection />
    </BroadcastPageFrame>
  );
}
