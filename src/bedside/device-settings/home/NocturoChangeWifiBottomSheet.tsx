import { StyleSheet } from 'react-native';

import { testProps } from '#bedside/device';
import { bedsideLocalization } from '#bedside/strings';
import { RivuzeNumberedList } from '#ui/lists';
import { RivuzePrimaryButton } from '#ui/second-generation';
import { RivuzeBottomSheet } from '#ui/sheets';

const { getString } = bedsideLocalization;

interface NocturoChangeWifiBottomSheetProps {
  isVisible: boolean;
  onPressClose: () => void;
  onPressNextButton: () => void;
}

/** Explains what to do with the device before its Wi-Fi can be changed. */
export function NocturoChangeWifiBottomSheet({
  isVisible,
  onPressClose,
  onPressNextButton,
}: NocturoChangeWifiBottomSheetProps) {
  return (
    <RivuzeBottomSheet
      visible={isVisible}
      onCloseTouch={onPressClose}
      title={getString('settings_wifi_bottom_sheet_title')}
      contentContainerStyleOverride={styles.content}
      footer={
        <RivuzePrimaryButton
          {...testProps('nextButton')}
          title={getString('oobe_button_next')}
          onPress={onPressNextButton}
        />
      }
    >
      <RivuzeNumberedList
        texts={[
          getString('settings_change_wifi_instruction_1'),
          getString('settings_change_wifi_instruction_2'),
          getString('settings_change_wifi_instruction_3'),
        ]}
      />
    </RivuzeBottomSheet>
  );
}

const styles = StyleSheet.create({ content: { paddingTop: 0 } });
