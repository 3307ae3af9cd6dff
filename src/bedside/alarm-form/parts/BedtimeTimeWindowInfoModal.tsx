import { alarmLocalization } from '#bedside/strings';

import { InformationSheet } from './InformationSheet';

const { getString } = alarmLocalization;

interface BedtimeTimeWindowInfoModalProps {
  isModalVisible: boolean;
  /** Called with false to close the sheet. */
  showModal: (isVisible: boolean) => void;
}

/** Explains why the device asks for a bedtime. */
export function BedtimeTimeWindowInfoModal({
  isModalVisible,
  showModal,
}: BedtimeTimeWindowInfoModalProps) {
  return (
    <InformationSheet
      visible={isModalVisible}
      onClose={() => showModal(false)}
      title={getString('bedtime_time_window_info_modal_title')}
      lines={[
        { text: getString('bedtime_time_window_info_modal_description_line_1'), isBold: true },
        { text: getString('bedtime_time_window_info_modal_description_line_2') },
        { text: getString('bedtime_time_window_info_modal_description_line_3'), isBold: true },
        { text: getString('bedtime_time_window_info_modal_description_line_4') },
      ]}
      buttonTestId="saveConfirmationModalSubmitButton"
    />
  );
}
