import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { RivuzeLinkButton } from '#ui/second-generation';
import { RivuzeBottomSheet } from '#ui/sheets';
import { rivuzeSpacing } from '#ui/tokens';

import { ClearOobeButton } from './ClearOobeButton';
import { OobeDebugInfo } from './OobeDebugInfo';
import { OobeDebugResetAccessoryButton } from './OobeDebugResetAccessoryButton';

export function OobeDebugButton() {
  const [isOpen, setOpen] = useState(false);

  return (
    <>
      <RivuzeLinkButton text="Debug" size="tiny" onPress={() => setOpen(true)} />
      <RivuzeBottomSheet visible={isOpen} onCloseTouch={() => setOpen(false)} title="Onboarding">
        <View style={styles.column}>
          <OobeDebugInfo />
          <OobeDebugResetAccessoryButton />
          <ClearOobeButton title="Clear Oobe" />
        </View>
      </RivuzeBottomSheet>
    </>
  );
}

const styles = StyleSheet.create({ column: { gap: rivuzeSpacing.base } });
