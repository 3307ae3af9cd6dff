import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { v4 as createUuid } from 'uuid';

import { useIsPageFocused } from '#core/navigation';
import {
  LiveHeartRateIngressActivityCarousel,
  liveHeartRateMetrics,
} from '#live-workout/heart-rate';
import { appDomainLogEvent, type AnalyticsMetrics } from '#platform/analytics';
import { monotonicNow } from '#platform/utilities';

import type { BandState } from './useBandState';

const PAGE = { pageId: 'LiveHeartRate', domainName: 'Activity' };

const LATENCIES = {
  usual: ['firstHeartRateFromActivity', 'firstHeartRateFromComponent'],
  withInitialError: [
    'firstHeartRateFromActivityWithInitialError',
    'firstHeartRateFromComponentWithInitialError',
  ],
} as const;

const { clearLatencyStartEvent, startLatencyTimer, stopTimerAndRecordLatency } =
  liveHeartRateMetrics;

interface VisitRecordsOptions extends Omit<BandState, 'bandState'> {
  bpm?: number;
  ingressIdentifier?: string;
}

/** The analytics and latencies of the live heart-rate page. Returns what logs a press. */
export function useVisitRecords(options: VisitRecordsOptions): (objectName: string) => void {
  const { bpm, accessoryStatus, devicePresence, ingressIdentifier } = options;
  const [workflowInstanceId, setWorkflowInstanceId] = useState(() => createUuid());
  const connected = accessoryStatus === 'Connected' ? 1 : 0;
  const worn = devicePresence === 'ACTIVE' ? 1 : 0;
  const [hasInitialError] = useState(!connected || !worn);

  function logWorkflow(attributes: Record<string, string>, metrics: AnalyticsMetrics = {}) {
    void appDomainLogEvent({
      name: 'WORKFLOW',
      attributes: {
        ...PAGE,
        workflowName: 'LiveHR',
        workflowIdType: 'SYSTEM',
        eventId: 'live_hr_workflow',
        workflowInstanceId,
        ...attributes,
      },
      metrics,
    });
  }

  function logInteraction(attributes: Record<string, string>, metrics: AnalyticsMetrics = {}) {
    void appDomainLogEvent({
      name: 'INTERACTION',
      attributes: { ...PAGE, workflowInstanceId, ...attributes },
      metrics,
    });
  }

  const logConnection = useEffectEvent(() => {
    if (!hasInitialError) return logWorkflow({ action: 'Connect' });
    const reasonCode = JSON.stringify({ devicePresence: worn, accessoryStatus: connected });
    return logWorkflow({ action: 'Disconnect', reasonCode });
  });
  useEffect(() => logConnection(), [devicePresence, accessoryStatus]);

  const logIngress = useEffectEvent(() => {
    const isFromCarousel = ingressIdentifier === LiveHeartRateIngressActivityCarousel;
    logInteraction(
      {
        eventId: 'live_hr_ingress_interaction',
        ingress: isFromCarousel ? 'activity_carousel' : 'other',
      },
      { accessoryState: connected, wristPresence: worn },
    );
  });
  useEffect(() => logIngress(), [ingressIdentifier]);

  const hasCounted = useRef(false);
  const isFocused = useIsPageFocused();
  const logLeaving = useEffectEvent((duration: number) =>
    logWorkflow({ action: 'Leave' }, { duration }),
  );
  useEffect(() => {
    if (!isFocused) return undefined;
    const enteredAt = monotonicNow();
    startLatencyTimer('firstHeartRateFromComponent');
    startLatencyTimer('firstHeartRateFromComponentWithInitialError');

    return () => {
      hasCounted.current = false;
      // The timers are cleared, as the next visit's heart rate must not be measured from this visit
      // on.
      [...LATENCIES.usual, ...LATENCIES.withInitialError].forEach((name) =>
        clearLatencyStartEvent(name),
      );
      logLeaving(Math.floor(monotonicNow() - enteredAt));
      // The page stays in its tab, for the next visit.
      setWorkflowInstanceId(createUuid());
    };
  }, [isFocused]);

  useEffect(() => {
    if (!bpm || hasCounted.current) return;
    hasCounted.current = true;
    const { usual, withInitialError } = LATENCIES;
    const [counted, dropped] = hasInitialError
      ? [withInitialError, usual]
      : [usual, withInitialError];
    counted.forEach((name) => stopTimerAndRecordLatency(name));
    dropped.forEach((name) => clearLatencyStartEvent(name));
  }, [bpm, hasInitialError]);

  return (objectName) =>
    logInteraction({
      eventId: 'live_hr_interaction',
      objectType: 'BUTTON',
      action: 'TAP',
      objectName,
    });
}
