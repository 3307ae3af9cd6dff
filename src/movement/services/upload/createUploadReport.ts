import { braskMetrics } from '#movement/for-workouts';
import { monotonicNow } from '#platform/utilities';

const START_UPLOAD_METHOD = 'startUpload';
const STOP_UPLOAD_METHOD = 'stopUpload';
const CHUNK_UPLOAD_METHOD = 'chunkUpload';
const VIDEO_UPLOAD_SUCCESS_METHOD = 'videoUpload';
const UPLOAD_METRICS_METHOD = 'uploadMetrics';
const ABORT_UPLOAD_METHOD = 'abortUpload';
const ABORT_METRICS_METHOD = 'abortMetrics';
const CHUNK_UPLOAD_LATENCY_METHOD = 'chunkUploadLatency';
const UPLOAD_SUCCESS_METRIC = 'SuccessRate';

const { recordCounter, recordDuration } = braskMetrics;

/** Measures the upload of one film. */
export function createUploadReport(isTransferUtilEnabled: boolean) {
  const way = isTransferUtilEnabled ? 'TransferUtil' : 'PutObject';
  /** When the first piece was ready to be sent. */
  let startedAt: number | undefined;
  let chunks = 0;
  let bytes = 0;

  function recordUploadMetrics(method: string) {
    if (startedAt === undefined) return;
    recordDuration(method, 'totalUploadTime', monotonicNow() - startedAt);
    // Android's own uploader doesn't report its chunks.
    if (chunks === 0) return;
    recordCounter(method, 'totalNumChunks', chunks);
    recordCounter(method, 'totalFileSize', bytes);
  }

  return {
    begun(isBegun = true): void {
      if (isBegun) startedAt ??= monotonicNow();
      recordCounter(START_UPLOAD_METHOD, UPLOAD_SUCCESS_METRIC, isBegun ? 1 : 0);
    },
    filmed: () => recordCounter(STOP_UPLOAD_METHOD, 'Count', 1),

    clipTried: (attempt: number, isUp: boolean) =>
      recordCounter(CHUNK_UPLOAD_METHOD, `${UPLOAD_SUCCESS_METRIC}.Try.${attempt}`, isUp ? 1 : 0),
    clipUp(size: number, milliseconds: number): void {
      chunks += 1;
      bytes += size;
      recordDuration(UPLOAD_METRICS_METHOD, CHUNK_UPLOAD_LATENCY_METHOD, milliseconds);
      recordDuration(UPLOAD_METRICS_METHOD + way, CHUNK_UPLOAD_LATENCY_METHOD, milliseconds);
      recordCounter(CHUNK_UPLOAD_METHOD, UPLOAD_SUCCESS_METRIC, 1);
    },

    up(): void {
      recordCounter(VIDEO_UPLOAD_SUCCESS_METHOD, UPLOAD_SUCCESS_METRIC, 1);
      recordUploadMetrics(UPLOAD_METRICS_METHOD);
    },
    lost(): void {
      recordCounter(CHUNK_UPLOAD_METHOD, UPLOAD_SUCCESS_METRIC, 0);
      recordCounter(VIDEO_UPLOAD_SUCCESS_METHOD, UPLOAD_SUCCESS_METRIC, 0);
    },
    abandoned(): void {
      // Nothing had been sent yet.
      if (startedAt === undefined) recordCounter(ABORT_UPLOAD_METHOD, 'chunkProcessorNotExists', 1);
      recordUploadMetrics(ABORT_METRICS_METHOD);
    },
  };
}

export type UploadReport = ReturnType<typeof createUploadReport>;
