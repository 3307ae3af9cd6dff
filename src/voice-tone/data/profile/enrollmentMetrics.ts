import { createLogger, describeError } from '#platform/utilities';

import { vbmCounterMetricsRecorder } from '../../features';
import { getHasEverEnrolledFromStorage } from '../band';
import { isAccessoryEnrollmentAvailable } from './enrollmentStatus';

const log = createLogger('VbmEnrollmentMetrics');

const vbmEnrollmentPrefix = 'VBMEnrollment';
const vbmReenrollmentPrefix = 'VBMReenrollment';
const vbmAppEnrollmentPrefix = 'VBMAppEnrollment';
const vbmAppReenrollmentPrefix = 'VBMAppReenrollment';

/**
 * The prefix of the metrics. It depends on whether the person has enrolled before, and whether the
 * band or the application listens.
 */
async function choosePrefix(): Promise<string> {
  try {
    const [isRepeated, isByBand] = await Promise.all([
      getHasEverEnrolledFromStorage(),
      isAccessoryEnrollmentAvailable(),
    ]);
    if (isByBand) return isRepeated ? vbmReenrollmentPrefix : vbmEnrollmentPrefix;
    return isRepeated ? vbmAppReenrollmentPrefix : vbmAppEnrollmentPrefix;
  } catch (error) {
    log.error(
      `There was a error in reading data to build enrollment prefix. ${describeError(error)}`,
    );
    return vbmAppEnrollmentPrefix;
  }
}

/** Records a metric such as "VBMReenrollment.PressStart". */
export function recordEnrollmentCounter(name: string, kind: string, value: number): void {
  void choosePrefix().then((prefix) =>
    vbmCounterMetricsRecorder.recordCounter(`${prefix}.${name}`, kind, value),
  );
}

export const recordEnrollmentSuccessMetric = (name: string): void =>
  recordEnrollmentCounter(name, 'SuccessRate', 1);

export const recordEnrollmentFailureMetric = (name: string): void =>
  recordEnrollmentCounter(name, 'SuccessRate', 0);
