import { useEffect } from 'react';
import { StyleSheet } from 'react-native';

import { LoadingState, useSlotWidgets } from '#home/slot-widgets';
import { createMetrics } from '#platform/metrics';
import { describeError } from '#platform/utilities';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

import { FitnessLog } from '../data/log';

const SLOT = { pageId: 'FitnessHub', slotName: 'FitnessTips' };
const REQUEST = {
  getPlacementsRequest: {
    pageSlotMappings: { [SLOT.pageId]: [SLOT.slotName] },
    requestContext: { customMetadata: {} },
  },
};

const METHOD = 'getTrainerTipMessage';
const fitnessZPXMetrics = createMetrics({
  serviceName: 'Fitness.RivuzePresentationService',
  metrics: { [METHOD]: ['SuccessRate', 'Latency'] },
});

function recordSuccess(): void {
  fitnessZPXMetrics.stopTimerAndRecordForegroundOnlyLatency(METHOD);
  fitnessZPXMetrics.recordCounter(METHOD, 'SuccessRate', 1);
}

function recordFailure(what: string, error: unknown): void {
  FitnessLog.error(`[ZPX] ${what}: ${describeError(error)}`);
  fitnessZPXMetrics.clearLatencyStartEvent(METHOD);
  fitnessZPXMetrics.recordCounter(METHOD, 'SuccessRate', 0);
}

/** The first tip that the presentation service has for the hub, if there is one. */
export function FitnessTipMessage() {
  const { loadingState, error, slotWidgets } = useSlotWidgets(REQUEST);
  const slot =
    loadingState === LoadingState.Complete ? slotWidgets?.asElements().get(SLOT) : undefined;
  const tip = slot?.failedWidgets.length === 0 ? slot.widgets[0]?.data : undefined;

  useEffect(() => {
    if (loadingState === LoadingState.Loading) {
      FitnessLog.debug(
        `[ZPX] Fetching Fitness tip message with payload ${JSON.stringify(REQUEST)}`,
      );
      fitnessZPXMetrics.clearLatencyStartEvent(METHOD);
      fitnessZPXMetrics.startLatencyTimer(METHOD);
    } else if (loadingState === LoadingState.Failed) {
      recordFailure('Fitness tip message could not be fetched', error);
    }
  }, [loadingState, error]);

  useEffect(() => {
    if (loadingState !== LoadingState.Complete) return;
    for (const failed of slot?.failedWidgets ?? []) {
      recordFailure('Failed Fitness tip message widget', failed.error);
    }
    if (tip) {
      FitnessLog.debug('[ZPX] Fitness tip message was fetched successfully');
      recordSuccess();
    } else if (!slot?.failedWidgets.length) {
      FitnessLog.debug('[ZPX] Fitness tip message not found in response');
    }
  }, [loadingState, slot, tip]);

  return tip ? <RivuzeText style={styles.tip}>{tip}</RivuzeText> : null;
}

const styles = StyleSheet.create({
  tip: { ...rivuzeFontsV2.medium, color: rivuzeColorsV2.baseText },
});
