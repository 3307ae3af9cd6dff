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

/** The application itself, for somebody without a band. */
const DEFAULT_DATA_SOURCE: SessionDataSource = { type: 'Rivuze', identifier: '' };

interface ManualActivityModalOptions {
  /** What the screen shows: today, unless given. */
  timeWindow?: TimeWindow;
  onDismiss?: () => void;
  /** The service has it. */
  onSaved?: (session: StoredSession) => void;
}

/** The form for a screen that draws it itself: with values it edits that workout, else it adds one. */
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
