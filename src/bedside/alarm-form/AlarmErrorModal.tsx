import { ErrorType } from '#bedside/alarms';
import { alarmLocalization } from '#bedside/strings';
import { networkStatusSubject } from '#platform/utilities';
import { RivuzeBottomSheetContent } from '#ui/sheets';
import type { StringKeyOf } from '#ui/strings';
import { commonStrings } from '#ui/strings';

import type { AdditionalErrorProperties } from './parts/getAdditionalErrorProperties';

const { getString } = alarmLocalization;

type TextKey = StringKeyOf<typeof getString, keyof AdditionalErrorProperties>;

const TITLES: Readonly<Record<ErrorType, TextKey>> = {
  [ErrorType.ScheduledTimeInPast]: 'alarm_error_schedule_time_in_past_title',
  [ErrorType.ScheduledTimeOutOfRange]: 'alarm_error_schedule_time_out_of_range_title',
  [ErrorType.ScheduledTimeConflict]: 'alarm_error_schedule_time_conflict_title',
  [ErrorType.ScheduledTimeConflictWithReplace]:
    'alarm_error_schedule_time_conflict_with_replace_title',
  [ErrorType.ScheduledTimeConflictNoReplace]: 'alarm_error_schedule_time_conflict_no_replace_title',
  [ErrorType.MaxAlertsExceeded]: 'alarm_error_max_alerts_exceeded_title',
  [ErrorType.AlarmNotFound]: 'alarm_form_error_not_found_title',
  [ErrorType.DeviceNotReachable]: 'alarm_error_device_not_reachable_title',
  [ErrorType.UnactionableError]: 'alarm_error_unactionable_title',
  [ErrorType.UnknownError]: 'alarm_error_unactionable_title',
};

export interface AlarmErrorProperties extends AdditionalErrorProperties {
  errorType: ErrorType;
}

/** Without a network the service has said nothing, so it's nothing unexpected. */
const isOffline = ({ errorType }: AlarmErrorProperties) =>
  errorType === ErrorType.UnknownError && networkStatusSubject.value?.isInternetReachable === false;

type TitleMap = Partial<Record<ErrorType, TextKey>>;

/** What went wrong, in one sentence. */
export function describeAlarmError(
  properties: AlarmErrorProperties,
  titleMap: TitleMap = {},
): string {
  if (isOffline(properties)) return commonStrings.getString('failure_offline');
  const { errorType, formattedTime, schedule } = properties;
  return getString(titleMap[errorType] ?? TITLES[errorType], { formattedTime, schedule });
}

export interface AlarmErrorModalProps {
  isVisible: boolean;
  onCloseTouch: () => void;
  alarmErrorProperties: AlarmErrorProperties;
  /** For the primary button, which else closes the sheet. */
  actionMap?: Partial<Record<ErrorType, () => void>>;
  titleMap?: TitleMap;
  /** Before the sheet closes. */
  doOnCloseActionMap?: Partial<Record<ErrorType, () => Promise<void>>>;
}

/** Why an alarm couldn't be saved. */
export function AlarmErrorModal(props: AlarmErrorModalProps) {
  const { errorType } = props.alarmErrorProperties;
  const canReplace = errorType === ErrorType.ScheduledTimeConflictWithReplace;

  async function close() {
    await props.doOnCloseActionMap?.[errorType]?.();
    props.onCloseTouch();
  }

  return (
    <RivuzeBottomSheetContent
      visible={props.isVisible}
      onCloseTouch={() => void close()}
      headline={describeAlarmError(props.alarmErrorProperties, props.titleMap)}
      ctaButtonText={getString(
        canReplace
          ? 'alarm_error_schedule_time_conflict_with_replace_primary_button_title'
          : 'confirmation_button_text',
      )}
      ctaButtonOnPress={props.actionMap?.[errorType] ?? (() => void close())}
      linkButtonText={canReplace ? getString('cancel_label') : undefined}
      linkButtonOnPress={() => void close()}
    >
      {errorType === ErrorType.DeviceNotReachable &&
        getString('alarm_error_device_not_reachable_description')}
    </RivuzeBottomSheetContent>
  );
}
