import { DateTime } from 'luxon';
import { useCallback } from 'react';
import { StyleSheet } from 'react-native';

import { useIsAlarmSettingsErrorShown } from '#bedside/alarm-form';
import {
  defaultAlarmsSettingsConfiguration,
  getCurrentDateTime,
  toPlace,
  useAlarmsRegistration,
  useDeviceSettings,
  useDeviceTimeZone,
  type DeviceAlarm,
  type Endpoint,
} from '#bedside/alarms';
import { alarmLocalization } from '#bedside/strings';
import { useAsyncLoader } from '#platform/loading';
import { FailureBanner } from '#ui/banners';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { AlarmsOverlapBanner } from './AlarmsOverlapBanner';
import { getSayraDismissableElementKey, useDismissableElement } from './dismissedElements';
import { doesUserHaveSayraAppAndBrenna } from './doesUserHaveSayraAppAndBrenna';
import { doAlarmsOverlap } from './overlap';
import { SayraDeepLinkBox } from './SayraDeepLinkBox';

const { getString } = alarmLocalization;

/** For who has the assistant's application and a speaker. */
function useAssistantBox({ deviceType, deviceSerialNumber }: Endpoint) {
  const registration = useAlarmsRegistration();
  const { value: isOfUse = false } = useAsyncLoader(
    useCallback(() => doesUserHaveSayraAppAndBrenna(registration), [registration]),
  );
  const key = getSayraDismissableElementKey(deviceType, deviceSerialNumber);
  const { isShown, dismiss } = useDismissableElement(key);

  return { isShown: isShown && isOfUse, dismiss };
}

interface ListNoticesProps {
  endpoint: Endpoint;
  alarms: readonly DeviceAlarm[];
  /** The list is the last one known, as no newer one can be had. */
  isOld: boolean;
  onTryAgain: () => void;
}

/** What is to be known about the list below: one thing at a time, the most urgent first. */
export function ListNotices({ endpoint, alarms, isOld, onTryAgain }: ListNoticesProps) {
  const zone = useDeviceTimeZone(endpoint);
  const lightMinutes =
    useDeviceSettings(endpoint)?.wakeLightConfiguration.duration ??
    defaultAlarmsSettingsConfiguration.wakeUpLightDuration;
  const assistantBox = useAssistantBox(endpoint);
  const overlap = useDismissableElement('alarms-overlap');
  const isOverlapTold = overlap.isShown && doAlarmsOverlap(alarms, lightMinutes);
  const isToastShown = useIsAlarmSettingsErrorShown('get');
  const isElsewhere = getCurrentDateTime(zone).offset !== DateTime.now().offset;

  return (
    <>
      {isOld && !isToastShown && (
        <FailureBanner
          bannerID="alarms-not-loaded"
          text={getString('alarms_home_page_generic_error_title')}
          onTryAgain={onTryAgain}
        />
      )}
      {!isOld && <AlarmsOverlapBanner isShown={isOverlapTold} onDismiss={overlap.dismiss} />}
      {!isOld && !isOverlapTold && assistantBox.isShown && (
        <SayraDeepLinkBox onClose={assistantBox.dismiss} />
      )}
      {isElsewhere && alarms.length > 0 && (
        <RivuzeText style={styles.hint}>
          {getString('alarms_time_zone_hint', { timeZone: toPlace(zone) })}
        </RivuzeText>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  hint: {
    ...rivuzeFontsV2.small,
    marginTop: rivuzeSpacing.base,
    marginHorizontal: rivuzeSpacing.outsideGutter,
    color: rivuzeColorsV2.secondaryText,
  },
});
