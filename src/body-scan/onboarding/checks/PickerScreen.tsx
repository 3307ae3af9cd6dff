import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { rivuzeSpacing } from '#ui/tokens';

import { ScanSetupScreen } from '../setup/ScanSetupScreen';
import { SaveButton } from './SaveButton';

interface PickerScreenProps extends Pick<ComponentProps<typeof SaveButton>, 'save' | 'onSaved'> {
  title: string;
  subtitle: string;
  buttonTitle: string;
  back?: () => void;
  children: ReactNode;
}

/** Asks for one value, and saves it. */
export function PickerScreen({
  buttonTitle,
  save,
  onSaved,
  children,
  ...screen
}: PickerScreenProps) {
  return (
    <ScanSetupScreen
      {...screen}
      footer={
        <SaveButton title={buttonTitle} save={save} onSaved={onSaved} testID="vbcPickerDone" />
      }
    >
      <View style={styles.picker}>{children}</View>
    </ScanSetupScreen>
  );
}

const styles = StyleSheet.create({
  picker: { marginHorizontal: rivuzeSpacing.medium },
});
