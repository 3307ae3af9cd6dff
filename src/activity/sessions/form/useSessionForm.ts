import { useRef, useState } from 'react';

import { activitySessionMetrics, findWaitingWorkout } from '#activity/data';
import { activityLocalization } from '#activity/strings';
import type { SessionDataSource, StoredSession } from '#biometrics/requests';
import { toError } from '#platform/utilities';

import type { ActivityValues, Entries } from '../ActivityValues';
import { addWorkout, findUnconfirmedEntries } from './addWorkout';
import { checkEntries, endingNow, endsInFuture } from './entries';
import { recordFailure, recordSuccess, showErrorToast } from './saveReports';
import { afterwards, isNetworkFailure, requireInternet, updateSession } from './saveSession';

export interface SessionFormProps {
  isVisible: boolean;
  isCreateActivity: boolean;
  /**
   * The workout's values. The entries are read when the form opens, and the id and version when it
   * saves.
   */
  activityValues: ActivityValues;
  dataSource: SessionDataSource;
  /** Called after the workout was saved. The form should be hidden then. */
  activityCreatedOrUpdated: (session: StoredSession) => unknown;
  dismissModal: () => void;
  refreshWorkoutDataSilo?: () => Promise<unknown>;
}

/**
 * The pickers that the form can open. Android asks for date and time separately, and iOS for both
 * at once.
 */
export type PickerKind =
  | 'ActivityType'
  | 'ActivityDateTimeIOS'
  | 'ActivityDate'
  | 'ActivityTime'
  | 'ActivityTotalTime';

export type Problem = 'Network' | 'Future' | 'TotalTime';

interface FormState {
  /** A new value for each time that the form opens. */
  opening: symbol;
  entries: Entries;
  /** The picker or message above the form. */
  sheet: PickerKind | Problem | null;
  /**
   * Whether to ask for a type: the person has closed the list without a choice, or has tried to add
   * a workout without one.
   */
  isTypeMissed: boolean;
}

function opened({ isCreateActivity, activityValues }: SessionFormProps): FormState {
  const values = (isCreateActivity && findUnconfirmedEntries()) || activityValues;
  const entries = { ...values, activityStartTime: values.activityStartTime.toLocal() };
  return { opening: Symbol(), entries, sheet: null, isTypeMissed: false };
}

export function useSessionForm(props: SessionFormProps) {
  const { isVisible, isCreateActivity, activityValues } = props;
  const kind = isCreateActivity ? 'add' : 'update';

  const [form, setForm] = useState(() => opened(props));
  const [wasVisible, setWasVisible] = useState(isVisible);
  if (isVisible !== wasVisible) {
    setWasVisible(isVisible);
    if (isVisible) setForm(opened(props));
  }
  const change = (changes: Partial<FormState>) => setForm((last) => ({ ...last, ...changes }));

  const [isSaving, setIsSaving] = useState(false);
  // A second press may come before the button is drawn as disabled.
  const isUnderWay = useRef(false);

  function pick(picked: Partial<Entries>) {
    let entries = { ...form.entries, ...picked };
    if (picked.activityTotalTime && endsInFuture(entries)) {
      activitySessionMetrics.recordCounter('EditSessionAdjustedStartTimeForward', 'Count', 1);
      entries = endingNow(entries);
    }
    change({ entries, sheet: null });
  }

  async function send(request: () => Promise<StoredSession>, isRetry: boolean) {
    isUnderWay.current = true;
    setIsSaving(true);
    try {
      if (isRetry) await requireInternet();
      const session = await request();
      recordSuccess(kind);
      void afterwards('its owner', () => props.activityCreatedOrUpdated(session));
    } catch (error) {
      recordFailure(kind, toError(error).message);
      if (isNetworkFailure(error)) change({ sheet: 'Network' });
      else showErrorToast(kind, error);
    } finally {
      isUnderWay.current = false;
      setIsSaving(false);
    }
  }

  async function save(isRetry: boolean) {
    if (isUnderWay.current) return;

    const fields = checkEntries(form.entries);
    if (fields === 'Type') {
      return change({ sheet: 'ActivityType', isTypeMissed: form.isTypeMissed || isCreateActivity });
    }
    if (typeof fields === 'string') return change({ sheet: fields });

    change({ sheet: null });
    if (isCreateActivity) {
      return send(() => addWorkout(fields, form, props.dataSource), isRetry);
    }

    const { activityId: id, activityVersion: version, activityStartTime } = activityValues;
    if (!id || (!version && !findWaitingWorkout(id))) {
      recordFailure(kind, activityLocalization.getString('activity_error_update_activity'));
      props.dismissModal();
      return showErrorToast(kind);
    }
    const { refreshWorkoutDataSilo } = props;
    const options = { startBefore: activityStartTime, isRetry, refreshWorkoutDataSilo };
    return send(() => updateSession({ id, version: version ?? '', ...fields }, options), isRetry);
  }

  return {
    entries: form.entries,
    sheet: form.sheet,
    noActivitySelectedErrorVisible: form.isTypeMissed && !form.entries.activityType,
    isSaving,
    openPicker: (sheet: PickerKind) => change({ sheet }),
    pick,
    closeSheet: () =>
      change({ sheet: null, isTypeMissed: form.isTypeMissed || form.sheet === 'ActivityType' }),
    save: () => void save(false),
    retry: () => void save(true),
  };
}

export type SessionForm = ReturnType<typeof useSessionForm>;
