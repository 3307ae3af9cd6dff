import { BroadcastPageFrame } from './BroadcastPageFrame';
import { ConnectSection } from './ConnectSection';

/** For firmware that doesn't count its paired devices. */
export default function BleBroadcastSettingsPage() {
  return (
    <BroadcastPageFrame>
      <ConnectSection />
    </BroadcastPageFrame>
  );
}
