/*
 * Tells the person in two paragraphs what broadcasting shares, and offers to continue or cancel.
 * The sheet stores no consent, so acting on the answer is up to the caller's callbacks.
 */
import { StyleSheet } from 'react-native';

import { RivuzeBottomSheetContent } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { rivuzeSpacing } from '#ui/tokens';

import { getString } from '../strings';

interface BlePrivacyBottomSheetProps {
  visible: boolean;
  onContinueTouch: () => void;
  /**
   * Handles both the cancel link and the closing of the sheet, so leaving without an answer is
   * treated as "Not now".
   */
  onCancelTouch: () => void;
}

export function BlePrivacyBottomSheet(props: BlePrivacyBottomSheetProps) {
  return (
    <RivuzeBottomSheetContent
      visible={props.visible}
      onCloseTouch={props.onCancelTouch}
      headline={getString('ble_privacy_title')}
      ctaButtonText={getString('ble_privacy_continue_button')}
      ctaButtonOnPress={props.onContinueTouch}
      ctaButtonTestId="RivuzeConnectivityBLEHRPrivacyContinueButton"
      linkButtonText={getString('ble_privacy_cancel_button')}
      linkButtonOnPress={props.onCancelTouch}
      linkButtonTestId="RivuzeConnectivityBLEHRPrivacyCancelButton"
    >
      <RivuzeText>{getString('ble_privacy_body_1')}</RivuzeText>
      <RivuzeText style={styles.nextParagraph}>{getString('ble_privacy_body_2')}</RivuzeText>
    </RivuzeBottomSheetContent>
  );
}

/**
 * Goes on the second paragraph alone, to set it apart from the first.
 */
const styles = StyleSheet.create({ nextParagraph: { marginTop: rivuzeSpacing.base } });
