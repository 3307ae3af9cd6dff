import { StyleSheet } from 'react-native';

import type { OrvelDeviceName } from '#connectivity/accessory';
import { SPINNER_DELAY_MILLIS } from '#identity/privacy-common';
import { isAndroid } from '#native';
import { RivuzeLoadingSpinnerModal } from '#ui/loading';
import { RivuzeBirthdatePicker } from '#ui/pickers';
import { RivuzeBottomSheet, RivuzeConfirmButtonBottomSheet } from '#ui/sheets';
import { rivuzeSpacing } from '#ui/tokens';

import { birthDateChanges, birthDateOf } from '../rules/birthDate';
import { getString } from '../strings';
import { ButtonActivityIndicator } from './ButtonActivityIndicator';
import { ProfileItemPicker } from './ProfileItemPicker';
import { type ProfileEditorOptions, useProfileEditor } from './useProfileEditor';

interface UpdateProfileModalProps extends ProfileEditorOptions {
  handSelectorDeviceType?: OrvelDeviceName;
}

const HEADERS = {
  Name: 'settings_profile_name',
  Birthdate: 'settings_profile_birthday',
  Sex: 'settings_profile_sex',
  RosselWrist: 'settings_profile_wrist_preference',
  Height: 'settings_profile_height',
  Weight: 'settings_profile_weight',
  Ethnicity: 'settings_profile_ethnicity',
} as const;

/** Lets the person change one item of the profile, and saves it. */
export function UpdateProfileModal(props: UpdateProfileModalProps) {
  const editor = useProfileEditor(props);
  const { item, isOpen, isSaving, invalidNameMessage } = editor;
  // Android's date dialog has its own buttons, so it needs no sheet.
  const isStandAlone = item === 'Birthdate' && isAndroid();

  const birthdayRequirement = (
    <RivuzeConfirmButtonBottomSheet
      displayMessage={editor.displayErrorMessage}
      dismissMessage={isStandAlone ? props.dismissModal : editor.closeErrorMessage}
      confirmMessageTitle={getString('oobe_birthday_requirement_title')}
      confirmMessageDescription={getString('oobe_birthday_requirement_description')}
      confirmButtonText={getString('settings_profile_update_alert_ok')}
    />
  );

  if (isStandAlone) {
    return (
      <>
        {isOpen && (
          <RivuzeBirthdatePicker
            standAlone
            selectedBirthdate={birthDateOf(editor.profile)?.toJSDate()}
            onBirthdatePicked={(date) => void editor.save(birthDateChanges(date))}
            onDismiss={props.dismissModal}
          />
        )}
        {birthdayRequirement}
        <RivuzeLoadingSpinnerModal
          opaque
          visible={isOpen && isSaving}
          delay={SPINNER_DELAY_MILLIS}
        />
      </>
    );
  }

  return (
    <RivuzeBottomSheet
      visible={isOpen}
      dismissible={!isSaving}
      onCloseTouch={props.dismissModal}
      dismissKeyBoardOnClose
      title={getString(HEADERS[item])}
      contentContainerStyleOverride={styles.content}
    >
      <ProfileItemPicker
        item={item}
        profile={editor.profile}
        name={editor.name}
        invalidNameMessage={invalidNameMessage}
        handSelectorDeviceType={props.handSelectorDeviceType}
        onChange={editor.pick}
      />
      {birthdayRequirement}
      <ButtonActivityIndicator
        testID="updateProfileModalSaveButton"
        disabled={invalidNameMessage !== undefined}
        isProcessing={isSaving}
        onPress={() => void editor.save()}
      />
    </RivuzeBottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { gap: rivuzeSpacing.base, paddingTop: rivuzeSpacing.small },
});
