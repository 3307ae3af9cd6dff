import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { SETTING_KEY_MAP, SIDE_OF_BED, type SideOfBed } from '#bedside/device';
import { SideOfBedLeft, SideOfBedRight } from '#bedside/pictures';
import { bedsideLocalization } from '#bedside/strings';
import { RivuzePrimaryButton, RivuzeSelectableButton } from '#ui/second-generation';
import { RivuzeBottomSheet } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { rivuzeSpacing } from '#ui/tokens';

import { settingsOfDevice, useKnownSettings } from '../values/settingsOfDevice';

const { getString } = bedsideLocalization;
const { DEVICE_SIDE_OF_BED } = SETTING_KEY_MAP;
const { LEFT, RIGHT } = SIDE_OF_BED;

interface SideOfBedSheetProps {
  isVisible: boolean;
  deviceAccountId: string;
  onClose: () => void;
}

export function SideOfBedSheet({ isVisible, deviceAccountId, onClose }: SideOfBedSheetProps) {
  const { values } = useKnownSettings(deviceAccountId);
  const [chosen, setChosen] = useState<SideOfBed>();
  const side = chosen ?? values[DEVICE_SIDE_OF_BED];
  const isLeft = side === LEFT;
  // Any other value than left counts as the right side, which is the device's default.
  const isRight = side !== undefined && !isLeft;
  const Picture = isLeft ? SideOfBedLeft : SideOfBedRight;

  function close() {
    setChosen(undefined);
    onClose();
  }

  function save() {
    close();
    if (chosen) void settingsOfDevice(deviceAccountId).change(DEVICE_SIDE_OF_BED, chosen);
  }

  return (
    <RivuzeBottomSheet
      visible={isVisible}
      onCloseTouch={close}
      title={getString('settings_side_of_bed_sheet_title')}
      contentContainerStyleOverride={styles.content}
      footer={
        <RivuzePrimaryButton
          title={getString('settings_side_of_bed_sheet_save_button')}
          disabled={side === undefined}
          onPress={save}
        />
      }
    >
      <RivuzeText>{getString('settings_side_of_bed_sheet_text')}</RivuzeText>
      <Picture style={styles.picture} />
      <View style={styles.sides}>
        <RivuzeSelectableButton
          title={getString('oobe_side_of_bed_page_left_button')}
          selected={isLeft}
          onPress={() => setChosen(LEFT)}
          containerStyle={styles.side}
        />
        <RivuzeSelectableButton
          title={getString('oobe_side_of_bed_page_right_button')}
          selected={isRight}
          onPress={() => setChosen(RIGHT)}
          containerStyle={styles.side}
        />
      </View>
    </RivuzeBottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 0 },
  picture: { alignSelf: 'center', marginVertical: rivuzeSpacing.base },
  sides: { flexDirection: 'row', gap: rivuzeSpacing.base },
  side: { flex: 1 },
});
