/*
 * Turns the form's entries into the texts of the rows, and a press on a row into a call that opens
 * the matching picker. Nothing is stored here, so the rows follow the entries at each render.
 */
import { mapSessionSubtypeToCarouselActivityName } from '#activity/data';
import { activityLocalization } from '#activity/strings';
import { isAndroid } from '#native';

import { ActivityOptionRow, type ActivityOption } from './ActivityOptionRow';
import { formatDateTime, formatDay, formatTime, formatTotalTime } from './entryTexts';
import type { PickerKind, SessionForm } from './useSessionForm';

const { getString } = activityLocalization;

/** The form's three rows: type, start and total time. */
export function ActivityOptions({ form }: { form: SessionForm }) {
  const { activityType, activityStartTime: start, activityTotalTime } = form.entries;

  // Without a name, the row's title is used for screen readers, as ActivityOptionRow falls back to
  // it when the name is undefined.
  function option(testID: string, picker: PickerKind, text: string, name?: string): ActivityOption {
    return { testID, text, name, onPress: () => form.openPicker(picker) };
  }

  const typeText = activityType
    ? mapSessionSubtypeToCarouselActivityName(activityType)
    : getString('new_activity_type_placeholder');

  // Android gets a control for the day and another for the time, each with its own picker. They
  // need names, or both would be announced with the same title. Elsewhere one control covers both,
  // and the title is enough.
  const startOptions = isAndroid()
    ? [
        option('activity_date', 'ActivityDate', formatDay(start), getString('new_activity_date')),
        option(
          'activity_time',
          'ActivityTime',
          formatTime(start),
          getString('new_activity_start_time'),
        ),
      ]
    : [option('activity_date_time', 'ActivityDateTimeIOS', formatDateTime(start))];

  return (
    <>
      <ActivityOptionRow
        title={getString('new_activity_type')}
        options={[option('activity_type', 'ActivityType', typeText)]}
        error={
          form.noActivitySelectedErrorVisible ? getString('new_activity_type_missing') : undefined
        }
      />
      <ActivityOptionRow title={getString('new_activity_date_time')} options={startOptions} />
      <ActivityOptionRow
        title={getString('new_activity_total_time')}
        options={[
          option('activity_total_time', 'ActivityTotalTime', formatTotalTime(activityTotalTime)),
        ]}
      />
    </>
  );
}
