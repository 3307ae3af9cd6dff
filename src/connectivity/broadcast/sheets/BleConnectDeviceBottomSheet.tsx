/*
 * Shows how to pair another device, with a spinner below the steps while the person waits. The
 * sheet keeps no state: its caller decides when it is visible, and both closing and asking for
 * help go back through callbacks.
 */
import { StyleSheet, View } from 'react-native';

import { RivuzeStaticSizeLoadingSpinner } from '#ui/loading';
import { RivuzeLinkButton } from '#ui/second-generation';
import { RivuzeBottomSheet } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { getString } from '../strings';
import { ConnectSteps } from './ConnectSteps';

const SPINNER_SIZE = 36;

interface BleConnectDeviceBottomSheetProps {
  visible: boolean;
  onCancelTouch: () => void;
  /**
   * Pressing the link calls this alone, so a caller that wants the sheet closed as well has to set
   * `visible` itself.
   */
  onGetHelpPress: () => void;
}

export function BleConnectDeviceBottomSheet(props: BleConnectDeviceBottomSheetProps) {
  // Shared by the heading and the sheet's accessibility label, so the two can't differ.
  const title = getString('ble_connect_device_title');

  return (
    <RivuzeBottomSheet
      visible={props.visible}
      onCloseTouch={props.onCancelTouch}
      accessibilityLabel={title}
    >
      <View style={styles.content}>
        <RivuzeText role="heading" style={styles.title}>
          {title}
        </RivuzeText>
        <ConnectSteps />
        <View style={styles.waiting}>
          <RivuzeText style={styles.note}>{getString('ble_connect_device_sub_text')}</RivuzeText>
          <RivuzeStaticSizeLoadingSpinner visible size={SPINNER_SIZE} />
        </View>
        <RivuzeLinkButton
          text={getString('ble_connect_device_get_help')}
          onPress={props.onGetHelpPress}
        />
      </View>
    </RivuzeBottomSheet>
  );
}

/**
 * In `content`, `marginTop: 0` wins over the `margin` shorthand, which leaves the small margin on
 * the other three sides.
 */
const styles = StyleSheet.create({
  content: { gap: rivuzeSpacing.base, margin: rivuzeSpacing.small, marginTop: 0 },
  title: {
    ...rivuzeFontsV2.large,
    fontFamily: fontsV2.orlen.bold,
    color: rivuzeColorsV2.brandText,
  },
  waiting: { gap: rivuzeSpacing.base, marginVertical: rivuzeSpacing.small },
  note: { ...rivuzeFontsV2.tiny, color: rivuzeColorsV2.core700, textAlign: 'center' },
});
