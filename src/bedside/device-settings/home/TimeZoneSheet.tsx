import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { bedsideLocalization } from '#bedside/strings';
import { RivuzeRadioPicker } from '#ui/buttons';
import { RivuzePrimaryButton } from '#ui/second-generation';
import { RivuzeBottomSheet } from '#ui/sheets';

import { listTimeZones } from './timeZones';

const { getString } = bedsideLocalization;

interface TimeZoneSheetProps {
  isVisible: boolean;
  timeZone: string | undefined;
  onClose: () => void;
  onSave: (timeZone: string) => void;
}

export function TimeZoneSheet({ isVisible, timeZone, onClose, onSave }: TimeZoneSheetProps) {
  const [chosen, setChosen] = useState<string>();
  const options = listTimeZones(timeZone);
  const selected = options.find(({ value }) => value === (chosen ?? timeZone));

  function close() {
    setChosen(undefined);
    onClose();
  }

  return (
    <RivuzeBottomSheet
      visible={isVisible}
      onCloseTouch={close}
      title={getString('settings_time_zone_sheet_title')}
      contentContainerStyleOverride={styles.content}
      footer={
        <RivuzePrimaryButton
          title={getString('settings_time_zone_sheet_save_button')}
          disabled={!selected}
          onPress={() => {
            close();
            if (chosen) onSave(chosen);
          }}
        />
      }
    >
      <RivuzeRadioPicker
        options={options}
        selectedOption={selected}
        onSelectionChange={({ value }) => setChosen(value)}
      />
    </RivuzeBottomSheet>
  );
}

const styles = StyleSheet.create({ content: { paddingTop: 0 } });
