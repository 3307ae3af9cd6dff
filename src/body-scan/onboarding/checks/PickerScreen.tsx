import { type ComponentProps, type ReactNode, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { rivuzeSpacing } from '#ui/tokens';

import { ScanSetupScreen } from '../setup/ScanSetupScreen';
import { SaveButton } from './SaveButton';

interface PickerScreenProps extends Pick<ComponentProps<typeof SaveButton>, 'save'> {
  title: string;
  subtitle: string;
  buttonTitle: string;
  /** Called when the value is saved, but not if the person has left meanwhile. */
  onSaved: () => void;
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
  const isShown = useRef(false);
  useEffect(() => {
    isShown.current = true;
    return () => void (isShown.current = false);
  }, []);

  return (
    <ScanSetupScreen
      {...screen}
      footer={
        <SaveButton
          title={buttonTitle}
          save={save}
          onSaved={() => {
            if (isShown.current) onSaved();
          }}
          testID="vbcPickerDone"
        />
      }
    >
      <View style={styles.picker}>{children}</View>
    </ScanSetupScreen>
  );
}

const styles = StyleSheet.create({
  picker: { marginHorizontal: rivuzeSpacing.medium },
});
