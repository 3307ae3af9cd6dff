import { CalibrationReminderCard } from '#bedside/pictures';
import { bedsideLocalization } from '#bedside/strings';
import { navigate } from '#core/navigation';
import { RivuzeReminderCard } from '#home/cards';

import { CALIBRATION_REMINDER } from './feedCards';
import { pressCard } from './pressCard';

const { getString } = bedsideLocalization;

function press() {
  pressCard(CALIBRATION_REMINDER, {
    name: 'Calibration Reminder card',
    counter: 'NocturoCalibrationReminderCardPress',
    open: () => navigate('NocturoTipsAndTricks'),
  });
}

/**
 * A card on Sundays that reminds of the device's position. A device that was moved tracks sleep
 * less well.
 */
export default function NocturoCalibrationReminder() {
  return (
    <RivuzeReminderCard
      testID="calibrationReminderCard"
      titleText={getString('calibration_reminder_card_title_text')}
      bottomText={getString('calibration_reminder_card_bottom_text')}
      bottomTextLinkStyle
      rightImageAsset={<CalibrationReminderCard width="100%" height="100%" />}
      accessibilityLabel={getString('calibration_reminder_card_accessibility_text')}
      onPressCardLeft={press}
      onPressCardRight={press}
    />
  );
}
