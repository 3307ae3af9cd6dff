/*
 * Starts the models and the camera together, and takes each run's results from the stop through
 * upload and statistics to their release. The states passed to setState go from ACTIVE over
 * STOPPING to NOT_ACTIVE, and the last is set before the upload, so runs can follow each other
 * while older results are still on their way. The session info id from the models' stop links
 * these steps. Every stop is remembered in endings, which retire awaits.
 */
import type { OrchestratorState } from '#camera-workouts/vocabulary';
import type { AlgoMetrics, AlgoStartParameters } from '#native';
import { describeError } from '#platform/utilities';

import type { Reports } from '../reports';
import type { CameraAdaptor } from './CameraAdaptor';
import {
  isOrchSessionInfoIdValid,
  type ActivatedOrchestrator,
  type Orchestrator,
} from './Orchestrator';

type Upload = (
  sessionInfoId: string,
  orchestrator: Orchestrator,
  clipPath: string | undefined,
) => Promise<void> | undefined;

/** Runs the models and the camera at the same times. */
export interface FilmedOrchestration {
  /**
   * Doesn't reject if the models fail, but calls onStartFailed.
   */
  start(parameters: AlgoStartParameters, clipName: string): Promise<void>;
  /** Stops both, and uploads the results. The next start doesn't have to wait for the upload. */
  stop(upload: Upload): Promise<void>;
  /** Ends a running orchestration. The models are released once all uploads have ended. */
  retire(): Promise<void>;
}

export interface FilmedOrchestrationParts extends Pick<Reports, 'logger' | 'analyticsEventLogger'> {
  orchestrator: ActivatedOrchestrator;
  /** The camera. Undefined if the person must not be recorded. */
  camera: CameraAdaptor | undefined;
  setState: (state: OrchestratorState) => void;
  /** Called if the models don't start. Then nobody counts, and the state doesn't change. */
  onStartFailed: () => void;
  onMeasured?: (metrics: AlgoMetrics) => void;
}

export function createFilmedOrchestration({
  orchestrator,
  camera,
  logger: log,
  analyticsEventLogger: analytics,
  setState,
  onStartFailed,
  onMeasured,
}: FilmedOrchestrationParts): FilmedOrchestration {
  const isPositioning = orchestrator.orchestratorType === 'PersonDetection';
  const name = isPositioning ? 'positioning' : 'exercise';
  let endings: Promise<unknown> = Promise.resolve();

  const logFailure = (task: string) => (error: unknown) =>
    log.error(`Error while ${task}, [error=${describeError(error)}]`);

  async function reportStatistics(sessionInfoId: string) {
    const metrics = await orchestrator.getAlgoMetricsSinceStart(sessionInfoId);
    const source = isPositioning ? 'PersonDetection' : 'AIExercise';
    for (const [figure, value] of Object.entries(metrics.orchestratorMetrics)) {
      analytics.status.logOrchestratorStatus(figure, source, value);
    }
    onMeasured?.(metrics);
  }

  async function handOver(sessionInfoId: string, clipPath: string | undefined, upload: Upload) {
    try {
      await upload(sessionInfoId, orchestrator, clipPath);
    } catch (error) {
      logFailure(`running ${name} algo ingestion`)(error);
      // After a failed upload nobody else takes care of the clip, so it is deleted here. After a
      // successful one, it is left to the upload.
      if (clipPath !== undefined) await camera?.deleteClip(clipPath);
    }
    if (!isOrchSessionInfoIdValid(sessionInfoId)) {
      log.warn(`orchestratorSessionInfoId is undefined, not reporting ${name} algo analytics`);
      return;
    }
    // The statistics are read by the same id, so they come before the release. A failure here is
    // only logged, and the release still follows.
    await reportStatistics(sessionInfoId).catch(logFailure(`reporting ${name} algo analytics`));
    await orchestrator
      .releaseSessionInfo(sessionInfoId)
      .catch(logFailure(`cleaning ${name} orchestrator`));
  }

  async function end(upload: Upload) {
    setState('STOPPING');
    const sessionInfoId = await orchestrator.stop().catch((error: unknown) => {
      logFailure(`stopping ${name} orchestrator`)(error);
      // An empty id marks a run without results. The camera is still stopped and the clip handed
      // over, but statistics and release are skipped.
      return '';
    });
    const clipPath = await camera?.stopVideoRecording(false);
    setState('NOT_ACTIVE');
    await handOver(sessionInfoId, clipPath, upload);
  }

  return {
    async start(parameters, clipName) {
      try {
        // The camera adaptor catches its own recording errors, so a failed recording doesn't stop
        // the exercise from being counted.
        await Promise.all([
          orchestrator.start(parameters),
          camera?.startVideoRecording(`${clipName}_${Date.now()}`),
        ]);
        setState('ACTIVE');
      } catch (error) {
        logFailure(`starting ${name} orchestrator`)(error);
        onStartFailed();
      }
    },
    async stop(upload) {
      const ending = end(upload);
      // Each stop joins the earlier ones: after three, endings settles only when all three uploads
      // are through.
      endings = Promise.all([endings, ending]);
      await ending;
    },
    async retire() {
      // Ends a run that nobody has stopped. The models must outlive the endings, which still
      // upload and read results from them.
      await orchestrator.abandon();
      await endings;
      await orchestrator.dispose().catch(logFailure(`disposing ${name} orchestrator`));
    },
  };
}
