import {
  isFeatureUnlocked,
  isServiceAnswering,
  type FeatureDefinition,
} from '#platform/configuration';
import { createMetrics } from '#platform/metrics';

import { educationTipsVideosFGSFeature, textMessagesEducationCardFGSFeature } from '../../features';

const accessoryFeedCardGatingMetricsRecorder = createMetrics({
  serviceName: 'AccessoryFeedCard',
  metrics: {
    fetchFGSTreatment: ['SuccessRate', 'ExecutionTime'],
    fetchUserPool: ['SuccessRate', 'ExecutionTime'],
    featureGatingStatus: ['ExecutionTime'],
  },
});

const { recordCounter, startLatencyTimer, stopTimerAndRecordLatency } =
  accessoryFeedCardGatingMetricsRecorder;

async function recordSuccess(): Promise<void> {
  recordCounter('fetchFGSTreatment', 'SuccessRate', Number(await isServiceAnswering()));
}

export async function isFGSFeatureEnabled(feature: FeatureDefinition): Promise<boolean> {
  const { featureName: name } = feature;
  // By feature: both cards ask at the same time.
  startLatencyTimer('fetchFGSTreatment', name);
  const isEnabled = await isFeatureUnlocked(feature);
  stopTimerAndRecordLatency('fetchFGSTreatment', false, name);
  // Without keeping the card waiting: the gates may have answered with what they knew.
  void recordSuccess();
  return isEnabled;
}

async function checkGate(feature: FeatureDefinition): Promise<boolean> {
  startLatencyTimer('featureGatingStatus', feature.featureName);
  const isEnabled = await isFGSFeatureEnabled(feature);
  stopTimerAndRecordLatency('featureGatingStatus', false, feature.featureName);
  return isEnabled;
}

export const isViewEducationTipsVideosFeatureEnabled = () =>
  checkGate(educationTipsVideosFGSFeature);

export const isTextMessagesEducationCardFeatureEnabled = () =>
  checkGate(textMessagesEducationCardFGSFeature);
