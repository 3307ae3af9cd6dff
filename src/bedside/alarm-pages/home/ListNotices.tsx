import { DateTime } from 'luxon';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import {
  defaultAlarmsSettingsConfiguration,
  getCurrentDateTime,
  toPlace,
  useDeviceSettings,
  useDeviceTimeZone,
  type DeviceAlarm,
  type Endpoint,
} from '#bedside/alarms';
import { alarmLocalization } from '#bedside/strings';
import { FailureBanner } from '#ui/banners';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { AlarmsOverlapBanner } from './AlarmsOverlapBanner';
import { doAlarmsOverlap } from './overlap';
import { getSayraDismissableElementKey, type PageMemory } from './pageMemory';
import { SayraDeepLinkBox } from './SayraDeepLinkBox';

const { getString } = alarmLocalization;

const OVERLAP_KEY = 'alarms-overlap';

interface ListNoticesProps {
  endpoint: Endpoint;
  alarms: readonly DeviceAlarm[];
  memory: PageMemory;
  /** Whether the list may be outdated, because a newer one couldn't be loaded. */
  isOld: boolean;
  onTryAgain: () => void;
}

/**
 * Notices above the list: one at a time, the most urgent first. Explanations and recommendations
 * are chosen when the list appears, because the switches would move if one came or went later.
 */
export function ListNotices(props: ListNoticesProps) {
  const { endpoint, alarms, memory, isOld, onTryAgain } = props;
  const { deviceType, deviceSerialNumber } = endpoint;
  const zone = useDeviceTimeZone(endpoint);
  const lightMinutes =
    useDeviceSettings(endpoint)?.wakeLightConfiguration.duration ??
    defaultAlarmsSettingsConfiguration.wakeUpLightDuration;
  const [doOverlap] = useState(() => doAlarmsOverlap(alarms, lightMinutes));
  const isOverlapTold = doOverlap && memory.isShown(OVERLAP_KEY);
  const assistantKey = getSayraDismissableElementKey(deviceType, deviceSerialNumber);
  const isAssistantNamed = memory.usesAssistant && memory.isShown(assistantKey);
  const isElsewhere = getCurrentDateTime(zone).offset !== DateTime.now().offset;

  return (
    <>
      {isOld && (
        <FailureBanner
          bannerID="alarms-not-loaded"
          text={getString('alarms_home_page_generic_error_title')}
          onTryAgain={onTryAgain}
        />
      )}
      {!isOld && (
        <AlarmsOverlapBanner
          isShown={isOverlapTold}
          onDismiss={() => memory.dismiss(OVERLAP_KEY)}
        />
      )}
      {!isOld && !isOverlapTold && isAssistantNamed && (
        <SayraDeepLinkBox onClose={() => memory.dismiss(assistantKey)} />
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
