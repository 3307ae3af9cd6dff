import { DeviceSelectionPage } from './DeviceSelectionPage';
import { qsgSelfServiceSlotId } from './selectionSlots';
import { getString } from './strings';

export default function QuickStartGuideDeviceSelection() {
  return (
    <DeviceSelectionPage
      title={getString('settings_quick_start_guide')}
      intro={getString('settings_quick_start_guide_intro')}
      slot={qsgSelfServiceSlotId}
    />
  );
}
