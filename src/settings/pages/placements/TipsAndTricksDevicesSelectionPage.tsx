import { DeviceSelectionPage } from './DeviceSelectionPage';
import { tipsAndTricksSlotId } from './selectionSlots';
import { getString } from './strings';

export default function TipsAndTricksDevicesSelectionPage() {
  return (
    <DeviceSelectionPage
      title={getString('settings_tips_and_tricks')}
      intro={getString('settings_tips_and_tricks_intro')}
      slot={tipsAndTricksSlotId}
    />
  );
}
