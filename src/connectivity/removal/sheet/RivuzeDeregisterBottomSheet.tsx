import { StyleSheet } from 'react-native';

import { isBandDeviceType } from '#connectivity/accessory';
import { RivuzeNumberedList } from '#ui/lists';
import { RivuzeButtonStacked } from '#ui/second-generation';
import { RivuzeBottomSheet, RivuzeErrorModal } from '#ui/sheets';
import { commonStrings } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeSpacing } from '#ui/tokens';

import type { RemovalProps } from './removeAsConfirmed';
import { UnsyncedBandNotice } from './UnsyncedBandNotice';
import { useRemoval } from './useRemoval';

interface RivuzeDeregisterBottomSheetProps extends RemovalProps {
  isVisible: boolean;
  modalHeading: string;
  modalMessage: string;
  /** The title above the steps. */
  instructionTitle?: string;
  unpairingSteps?: readonly string[];
  confirmText: string;
  /** These two texts show instead of the sheet when the phone is offline. */
  networkErrorModalTitle: string;
  networkErrorModalMessage: string;
}

/** Asks before a device is removed, removes it, and reports problems. */
export function RivuzeDeregisterBottomSheet(props: RivuzeDeregisterBottomSheetProps) {
  const { isVisible, instructionTitle, unpairingSteps = [] } = props;
  const { step, confirm, close } = useRemoval(props);
  const isRemoving = step === 'removing';
  const device = props.deregistrationDevice?.device;

  return (
    <>
      <RivuzeBottomSheet
        visible={isVisible && step !== 'offline'}
        dismissible={!isRemoving}
        onCloseTouch={close}
        title={props.modalHeading}
        titleContainerStyleOverride={styles.title}
        contentContainerStyleOverride={styles.content}
        footer={
          <RivuzeButtonStacked
            containerStyle={styles.buttons}
            buttonProps={{
              style: 'primary',
              title: props.confirmText,
              isLoading: isRemoving,
              onPress: confirm,
            }}
            linkProps={{
              text: commonStrings.getString('cancel'),
              disabled: isRemoving,
              onPress: close,
            }}
          />
        }
      >
        {device && isBandDeviceType(device.namespace) && <UnsyncedBandNotice />}
        <RivuzeText>{props.modalMessage}</RivuzeText>
        {!!instructionTitle && (
          <RivuzeText style={styles.instruction}>{instructionTitle}</RivuzeText>
        )}
        {unpairingSteps.length > 0 && (
          <RivuzeNumberedList texts={unpairingSteps} componentStyle={styles.steps} />
        )}
      </RivuzeBottomSheet>

      <RivuzeErrorModal
        visible={isVisible && step === 'offline'}
        title={props.networkErrorModalTitle}
        instructionMessage={props.networkErrorModalMessage}
        handleAccept={close}
        handleClose={close}
      />
    </>
  );
}

const styles = StyleSheet.create({
  title: { paddingBottom: rivuzeSpacing.base },
  content: {
    paddingTop: 0,
    paddingBottom: rivuzeSpacing.small,
    paddingHorizontal: rivuzeSpacing.medium,
  },
  instruction: { marginTop: rivuzeSpacing.base, fontFamily: fontsV2.orlen.bold },
  // Together with the steps' own spacing, this makes the base spacing.
  steps: { marginTop: rivuzeSpacing.small },
  buttons: { marginTop: 0, marginHorizontal: rivuzeSpacing.small, paddingBottom: 0 },
});
