import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Person } from '#platform/persons';
import { RivuzeLinkButton, RivuzeSecondaryButton } from '#ui/second-generation';
import { RivuzeBottomSheet } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { rivuzeSpacing } from '#ui/tokens';

export function OTPCodeVerificationDebugButton({ selectedPerson }: { selectedPerson: Person }) {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);

  return (
    <>
      <RivuzeLinkButton text="Debug" size="tiny" onPress={() => setOpen(true)} />
      <RivuzeBottomSheet visible={isOpen} onCloseTouch={close} title="Verification">
        <View style={styles.lines}>
          <RivuzeText>Person ID: {selectedPerson.id}</RivuzeText>
          <RivuzeText>Person Name: {selectedPerson.name}</RivuzeText>
        </View>
        <RivuzeSecondaryButton
          title="DISMISS"
          testID="otpCodeVerificationDebugModal-dismissButton"
          onPress={close}
        />
      </RivuzeBottomSheet>
    </>
  );
}

const styles = StyleSheet.create({
  lines: { gap: rivuzeSpacing.small, marginBottom: rivuzeSpacing.medium },
});
