import { ErrorType, mapAlarmsApiErrorToErrorType, UnsettledChangeError } from '#bedside/alarms';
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

type TitleMap = Partial<Record<ErrorType, TextKey>>;

export interface AlarmErrorProperties extends AdditionalErrorProperties {
  errorType: ErrorType;
  /** Why there was no answer from the service. */
  silence?: 'offline' | 'unsettled';
}

function findSilence(error: unknown, errorType: ErrorType): AlarmErrorProperties['silence'] {
  if (error instanceof UnsettledChangeError) return 'unsettled';
  const isOffline = networkStatusSubject.value?.isInternetReachable === false;
  return isOffline && errorType === ErrorType.UnknownError ? 'offline' : undefined;
}

/**
 * Properties for an error. They are created when it happens, because the network may be back while
 * somebody reads why.
 */
export function toErrorProperties(
  error: unknown,
  own: AdditionalErrorProperties,
): AlarmErrorProperties {
  const errorType = mapAlarmsApiErrorToErrorType(error);
  return { errorType, silence: findSilence(error, errorType), ...own };
}

/** Describes what went wrong in one sentence. */
export function describeAlarmError(
  { errorType, silence, formattedTime, schedule }: AlarmErrorProperties,
  titleMap: TitleMap = {},
): string {
  if (silence === 'offline') return commonStrings.getString('failure_offline');
  if (silence === 'unsettled') return getString('alarm_error_unsettled_title');
  return getString(titleMap[errorType] ?? TITLES[errorType], { formattedTime, schedule });
}

function findHelp({ errorType, silence }: AlarmErrorProperties): string | undefined {
  if (silence === 'unsettled') return getString('alarm_error_unsettled_description');
  if (errorType !== ErrorType.DeviceNotReachable) return undefined;
  return getString('alarm_error_device_not_reachable_description');
}

export interface AlarmErrorModalProps {
  isVisible: boolean;
  onCloseTouch: () => void;
  alarmErrorProperties: AlarmErrorProperties;
  /** Actions for the primary button, by error. By default, it closes the sheet. */
  actionMap?: Partial<Record<ErrorType, () => void>>;
  titleMap?: TitleMap;
  /** Actions that run before the sheet closes, by error. */
  doOnCloseActionMap?: Partial<Record<ErrorType, () => Promise<void>>>;
}

/** Tells why an alarm couldn't be saved. */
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
      {findHelp(props.alarmErrorProperties)}
    </RivuzeBottomSheetContent>
  );
}
