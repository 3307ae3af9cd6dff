import type { ChunkUploaderEvents, ChunkUploaderModule } from '#native';
import { unpromised } from '#simulator/promises';
import { simulatedState } from '#simulator/state';

import { nativeError } from '../bridge/nativeError';
import { onKill } from '../bridge/runningApplication';
import { simulateModule } from '../bridge/simulateModule';
import { fileAt } from '../modules/files/fileStore';
import { platform } from '../modules/platform';
import { createChunkUpload, type RunningUpload } from './createChunkUpload';

/** Running uploads by the recordings' paths. */
const uploads = simulatedState<ReadonlyMap<string, RunningUpload>>(
  'phone.chunkUploads',
  () => new Map(),
  { fleeting: true },
);
/** The films' durations, which may be known before their uploads begin. */
const durations = simulatedState<ReadonlyMap<string, number>>(
  'phone.chunkUploads.durations',
  () => new Map(),
  { fleeting: true },
);

function remove(path: string) {
  uploads.update((all) => new Map([...all].filter(([at]) => at !== path)));
}

function abort(path: string) {
  uploads.get().get(path)?.abort();
  remove(path);
}

const { emit } = simulateModule<ChunkUploaderModule, ChunkUploaderEvents>(
  'ChunkUploader',
  {
    async startUpload(upload) {
      const { id, localFilePath: outputPath, maxChunkSize } = upload;
      fileAt(outputPath);
      if (!(Number(maxChunkSize) > 0)) throw nativeError('INVALID_CHUNK_SIZE');
      if (uploads.get().has(outputPath)) throw nativeError('UPLOADING');

      const running = createChunkUpload(upload, () => durations.get().get(outputPath) ?? -1);
      uploads.update((all) => new Map([...all, [outputPath, running]]));
      void running.outcome.then((status) => {
        if (uploads.get().get(outputPath) !== running) return;
        remove(outputPath);
        emit('ChunkUploaderStatus', { id, outputPath, status });
      });
    },
    async setVideoDuration(outputPath, seconds) {
      durations.update((all) => new Map([...all, [outputPath, seconds]]));
      // Phones without `stopUpload` end the upload here.
      if (unpromised.get() !== 'sent') uploads.get().get(outputPath)?.end();
    },
    async stopUpload(outputPath) {
      const running = uploads.get().get(outputPath);
      if (!running) throw nativeError('NOT_UPLOADING');
      running.end();
    },
    abortUpload: async (outputPath) => abort(outputPath),
  },
  {
    isPresent: () => platform.current().name === 'android',
    extras: ['stopUpload', 'abortUpload'],
  },
);

onKill(() => {
  for (const path of uploads.get().keys()) abort(path);
});
