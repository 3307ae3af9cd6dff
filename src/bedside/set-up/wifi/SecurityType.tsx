import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { testProps } from '#bedside/device';
import { CaretListIcon } from '#bedside/pictures';
import { bedsideLocalization } from '#bedside/strings';
import { extendsBaseProps } from '#ui/base';
import { RivuzeRadioPicker, type RadioOption } from '#ui/buttons';
import { RivuzePrimaryButton } from '#ui/second-generation';
import { RivuzeBottomSheet } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { minTouchSize, rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

import { OPEN, WPA } from './validatePassword';

const { getString } = bedsideLocalization;

const SECURITY_TYPE_OPTIONS: readonly RadioOption<string>[] = [
  { name: 'WPA', value: WPA },
  { name: 'WEP', value: 'WEP' },
  { name: getString('oobe_wifi_security_none'), value: OPEN },
];

interface SecurityTypeProps {
  keyManagement: string;
  onChange: (keyManagement: string) => void;
}

/**
 * Asks for the security type of a network whose name is typed, because the device can't detect it.
 */
export function SecurityType({ keyManagement, onChange }: SecurityTypeProps) {
  const [isOpen, setIsOpen] = useState(false);
  const selected = SECURITY_TYPE_OPTIONS.find(({ value }) => value === keyManagement);
  const label = getString('oobe_wifi_security_type');
  const close = () => setIsOpen(false);

  return (
    <View>
      <RivuzeText style={styles.label}>{label}</RivuzeText>
      <Pressable
        {...extendsBaseProps({
          accessibilityRole: 'button',
          accessibilityLabel: `${label}: ${selected?.name}`,
        })}
        onPress={() => setIsOpen(true)}
        style={styles.value}
      >
        <RivuzeText>{selected?.name}</RivuzeText>
        <CaretListIcon />
      </Pressable>
      <RivuzeBottomSheet
        visible={isOpen}
        onCloseTouch={close}
        title={getString('oobe_wifi_select_security_type')}
        footer={
          <RivuzePrimaryButton
            {...testProps('SelectSecurityTypeButton')}
            title={getString('oobe_button_save')}
            onPress={close}
          />
        }
      >
        <RivuzeRadioPicker
          options={SECURITY_TYPE_OPTIONS}
          selectedOption={selected}
          onSelectionChange={({ value }) => onChange(value)}
        />
      </RivuzeBottomSheet>
    </View>
  );
}

const styles = StyleSheet.create({
  label: { ...rivuzeFontsV2.capsSmall, color: rivuzeColorsV2.core800 },
  value: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: minTouchSize,
  },
});
