import { privacyAnalytics, showToast } from '#identity/privacy-common';
import { isIOS, NativeLinks } from '#native';
import { usePerson } from '#platform/persons';
import { buildSettings, describeError } from '#platform/utilities';

import type { PrivacySettingKey } from '../actions';
import { log } from '../log';
import { PrivacySettingToggleRow } from '../parts/settingRows';
import type { PrivacySettingsPage } from '../parts/usePrivacySettings';
import { sayraActions } from '../requests/sayraActions';
import { getString } from '../strings';
import { showGeneralErrorToast } from '../toasts';

/**
 * Updates the phone and the band. A failure is only logged, as the service has the choice, and each
 * start passes it on again.
 */
async function tellPhoneAndBand(): Promise<void> {
  try {
    await sayraActions.handOnOptIn();
  } catch (error) {
    log.error(`could not hand the Sayra opt-in on: ${describeError(error)}`);
    showToast('default', 'SayraOptInNotHandedOn', getString('sayra_band_update_error_message'));
  }
}

async function onNavigateToSayraAppProfilePage(hasVoicePin: boolean): Promise<void> {
  privacyAnalytics.logEvent(hasVoicePin ? 'manage_in_sayra_app' : 'create_pin_in_sayra_app');
  try {
    await NativeLinks.openURL(
      buildSettings.get(isIOS() ? 'sayraProfileAppLink' : 'sayraProfileWebAddress'),
    );
  } catch (error) {
    log.error(`could not open the Sayra app: ${describeError(error)}`);
    showGeneralErrorToast('SayraAppNotOpened');
  }
}

interface SayraSettingRowsProps {
  page: PrivacySettingsPage;
  hasVoicePin: boolean;
  displayPinTimeOut: boolean;
}

export function SayraSettingRows({ page, hasVoicePin, displayPinTimeOut }: SayraSettingRowsProps) {
  const [person] = usePerson();
  const name = person.name ?? getString('sayra_unnamed_person');
  const optIn = page.rowOf('optInForSayra');
  const pin = page.rowOf('usePinForSayra');

  const changeAs = (event: string) => async (key: PrivacySettingKey, isOn: boolean) => {
    if (!(await page.write(key, isOn))) return;
    if (key === 'optInForSayra') await tellPhoneAndBand();
    privacyAnalytics.logEvent(`${event}_${isOn ? 'opt_in' : 'opt_out'}`);
  };

  return (
    <>
      <PrivacySettingToggleRow
        {...optIn}
        displayName={getString('enable_sayra_for_orvel')}
        description={getString('enable_sayra_for_orvel_description')}
        onSettingValueChange={changeAs('sayra')}
      />
      {optIn.value && (
        <>
          <PrivacySettingToggleRow
            {...pin}
            displayName={getString('settings_enable_sayra_pin')}
            description={getString('settings_enable_sayra_pin_description')}
            additionalDescription={getString(
              hasVoicePin ? 'passcode_configured_with_sayra_for' : 'no_passcode_sayra',
              { name },
            )}
            learnMoreLink={{
              text: getString(hasVoicePin ? 'manage_in_sayra_app' : 'create_passcode_in_sayra_app'),
              onLinkPressed: () => void onNavigateToSayraAppProfilePage(hasVoicePin),
            }}
            onSettingValueChange={changeAs('sayra_pin')}
          />
        </>
      )}
      {optIn.value && pin.value && hasVoicePin && displayPinTimeOut && (
        <>
          <PrivacySettingToggleRow
            {...page.rowOf('optInForSayraPinTimeOut')}
            displayName={getString('settings_enable_sayra_timeout')}
            description={getString('settings_enable_sayra_timeout_description')}
            onSettingValueChange={changeAs('sayra_pin_timeout')}
          />
        </>
      )}
    </>
  );
}
