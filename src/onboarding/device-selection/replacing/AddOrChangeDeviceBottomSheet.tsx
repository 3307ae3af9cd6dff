import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { getTwoWordDeviceNameSubstitution, type DeviceName } from '#connectivity/devices';
import { UnsyncedBandNotice } from '#connectivity/removal';
import { RivuzeNumberedList } from '#ui/lists';
import { RivuzeButtonStacked } from '#ui/second-generation';
import { RivuzeBottomSheet } from '#ui/sheets';
import { commonStrings } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { getString } from '../strings';
import { clearStoredAccessoryIfOneExistsAndReportSuccess } from './clearStoredAccessory';
import { getUnpairDescription, getUnpairStepsKeys } from './unpairingTexts';

interface AddOrChangeDeviceBottomSheetProps {
  visible: boolean;
  /** The device that has to go. */
  deviceName: DeviceName;
  onCancel: () => void;
  onRemoved: () => void;
}

/** Asks before a device makes room for a new one, and removes it. After a failure it stays open. */
export function AddOrChangeDeviceBottomSheet({
  visible,
  deviceName,
  onCancel,
  onRemoved,
}: AddOrChangeDeviceBottomSheetProps) {
  const [step, setStep] = useState<'asking' | 'removing' | 'failed'>('asking');
  const isRemoving = step === 'removing';
  const name = getTwoWordDeviceNameSubstitution(deviceName);

  async function confirm() {
    setStep('removing');
    let isWaiting = true;
    const isRemoved = await clearStoredAccessoryIfOneExistsAndReportSuccess(deviceName, () => {
      isWaiting = false;
      cancel();
    });
    if (!isWaiting) return;

    setStep(isRemoved ? 'asking' : 'failed');
    if (isRemoved) onRemoved();
  }

  function cancel() {
    setStep('asking');
    onCancel();
  }

  return (
    <RivuzeBottomSheet
      visible={visible}
      dismissible={!isRemoving}
      onCloseTouch={cancel}
      title={getString('settings_add_or_change_device_modal_title', name)}
      titleContainerStyleOverride={styles.title}
      contentContainerStyleOverride={styles.content}
      footer={
        <>
          {step === 'failed' && (
            <RivuzeText role="alert" style={styles.failure}>
              {getString('settings_add_or_change_device_modal_failure')}
            </RivuzeText>
          )}
          <RivuzeButtonStacked
            containerStyle={styles.buttons}
            buttonProps={{
              style: 'primary',
              title: getString('settings_add_or_change_device_modal_confirm'),
              isLoading: isRemoving,
              onPress: () => void confirm(),
            }}
            linkProps={{
              text: commonStrings.getString('cancel'),
              disabled: isRemoving,
              onPress: cancel,
            }}
          />
        </>
      }
    >
      <RivuzeText>{getString(getUnpairDescription(deviceName), name)}</RivuzeText>
      {deviceName !== 'orvel_device_3' && <UnsyncedBandNotice />}
      <RivuzeText style={styles.instruction}>
        {getString('settings_add_or_change_device_modal_finish_unpairing')}
      </RivuzeText>
      <RivuzeNumberedList texts={getUnpairStepsKeys(deviceName).map((key) => getString(key))} />
    </RivuzeBottomSheet>
  );
}

const styles = StyleSheet.create({
  title: { paddingBottom: rivuzeSpacing.base },
  content: {
    paddingTop: 0,
    paddingBottom: rivuzeSpacing.small,
    paddingHorizontal: rivuzeSpacing.medium,
  },
  instruction: {
    marginTop: rivuzeSpacing.base,
    marginBottom: rivuzeSpacing.small,
    fontFamily: fontsV2.orlen.bold,
  },
  failure: {
    marginHorizontal: rivuzeSpacing.small,
    marginBottom: rivuzeSpacing.base,
    color: rivuzeColorsV2.error,
  },
  buttons: { marginTop: 0, marginHorizontal: rivuzeSpacing.small, paddingBottom: 0 },
});
