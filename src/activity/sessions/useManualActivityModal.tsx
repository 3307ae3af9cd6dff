import { DateTime } from 'luxon';
import { useCallback, useEffect, useState } from 'react';

import { refreshWorkoutDataSilo } from '#activity/data';
import {
  getDeviceDataSource,
  type SessionDataSource,
  type StoredSession,
} from '#biometrics/requests';
import { createTimeWindow, type TimeWindow } from '#platform/relative-time';
import { describeError, Log } from '#platform/utilities';

import { createDefaultActivityValues, type ActivityValues } from './ActivityValues';
import { CreateOrUpdateActivityModal } from './CreateOrUpdateActivityModal';
import { tellWhereItWent } from './form/saveReports';

/** The source of workouts that somebody without a band adds: the application itself. */
const DEFAULT_DATA_SOURCE: SessionDataSource = { type: 'Rivuze', identifier: '' };

interface ManualActivityModalOptions {
  /** The period that the screen shows, which is today by default. */
  timeWindow?: TimeWindow;
  onDismiss?: () => void;
  /** Called when the service has the workout. */
  onSaved?: (session: StoredSession) => void;
}

/**
 * The form for a workout, which the screen draws itself. With values it changes that workout, and
 * otherwise it adds one.
 */
export function useManualActivityModal(
  activityValues?: ActivityValues | null,
  { timeWindow, onDismiss, onSaved }: ManualActivityModalOptions = {},
) {
  const [isVisible, setIsVisible] = useState(false);
  const [band, setBand] = useState<SessionDataSource | null>(null);
  const sessionId = activityValues?.activityId;
  const hide = () => setIsVisible(false);

  function finish(session: StoredSession) {
    const { startTime } = session;
    hide();
    onSaved?.(session);
    if (!activityValues && startTime) {
      tellWhereItWent(DateTime.fromISO(startTime), timeWindow ?? createTimeWindow('D'));
    }
  }

  useEffect(() => {
    if (!isVisible) return;
    getDeviceDataSource().then(setBand, (error: unknown) =>
      Log.warn('useManualActivityModal', `The band isn't known: ${describeError(error)}`),
    );
  }, [isVisible]);

  return {
    toggleCreateOrUpdateActivityModalVisible: useCallback(() => setIsVisible(true), []),
    renderCreateOrUpdateActivityModal: () => (
      <CreateOrUpdateActivityModal
        isVisible={isVisible}
        isCreateActivity={!activityValues}
        activityValues={activityValues ?? createDefaultActivityValues(timeWindow)}
        dataSource={band ?? DEFAULT_DATA_SOURCE}
        activityCreatedOrUpdated={finish}
        dismissModal={() => {
          onDismiss?.();
          hide();
        }}
        refreshWorkoutDataSilo={sessionId ? () => refreshWorkoutDataSilo(sessionId) : undefined}
      />
    ),
  };
}
