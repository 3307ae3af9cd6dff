import { useState } from 'react';
import { StyleSheet } from 'react-native';

import {
  getTwoWordDeviceNameSubstitution,
  OrvelDevice3,
  type DeviceName,
} from '#connectivity/devices';
import { UnsyncedBandNotice } from '#connectivity/removal';
import { RivuzeNumberedList } from '#ui/lists';
import { RivuzeButtonStacked, RivuzeDefaultButton } from '#ui/second-generation';
import { RivuzeBottomSheet } from '#ui/sheets';
import { commonStrings } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { getString } from '../strings';
import { clearStoredAccessoryIfOneExistsAndReportSuccess } from './clearStoredAccessory';
import { getUnpairDescription, getUnpairStepsKeys } from './unpairingTexts';

interface AddOrChangeDeviceBottomSheetProps {
  visible: boolean;
  /** The device that has to be replaced. */
  deviceName: DeviceName;
  onCancel: () => void;
  /** Called when the device was removed, or kept so that its set-up can continue. */
  onSettled: (keepsDevice: boolean) => void;
}

/** Asks before a device is replaced, and removes it. If that fails, it stays open. */
export function AddOrChangeDeviceBottomSheet({
  visible,
  deviceName,
  onCancel,
  onSettled,
}: AddOrChangeDeviceBottomSheetProps) {
  const [step, setStep] = useState<'asking' | 'removing' | 'failed'>('asking');
  const isRemoving = step === 'removing';
  const canStay = deviceName === OrvelDevice3;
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
    if (isRemoved) onSettled(false);
  }

  function keep() {
    setStep('asking');
    onSettled(true);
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
          {canStay && (
            <RivuzeDefaultButton
              containerStyle={styles.keep}
              style="primary"
              title={getString('settings_add_or_change_device_modal_keep')}
              disabled={isRemoving}
              onPress={keep}
            />
          )}
          <RivuzeButtonStacked
            containerStyle={styles.buttons}
            buttonProps={{
              style: canStay ? 'secondary' : 'primary',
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
      {!canStay && <UnsyncedBandNotice />}
      <RivuzeText>{getString(getUnpairDescription(deviceName), name)}</RivuzeText>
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
  keep: { marginHorizontal: rivuzeSpacing.small, marginBottom: rivuzeSpacing.small },
  buttons: { marginTop: 0, marginHorizontal: rivuzeSpacing.small, paddingBottom: 0 },
});
