import type { BraskCloudStorageEvents, BraskCloudStorageModule } from '#native';

import { simulateModule } from '../bridge/simulateModule';
import { fileAt } from '../modules/files/fileStore';
import { platform } from '../modules/platform';
import { contentOf, sendObject } from './sendObject';

const failureOf = (error: unknown) =>
  Reflect.get(Object(error), 'code') === 'KMS' ? 'FAILED_UPLOADING_KMS' : 'FAILED_UPLOADING';

const { emit } = simulateModule<BraskCloudStorageModule, BraskCloudStorageEvents>(
  'BraskCloudStorage',
  {
    async uploadText(credentials, settings, suffix, type, body) {
      const key = settings.prefix + suffix;
      const sending = sendObject({ credentials, settings, key }, { type, body });
      if (platform.current().name === 'android') {
        const tell = (status: string) => emit('UploadStreamState', { keySuffix: suffix, status });
        sending.then(
          () => tell('SUCCESS_UPLOADING'),
          (error) => tell(failureOf(error)),
        );
      }
      await sending;
      return { key };
    },

    async uploadLocalFile(credentials, settings, suffix, path) {
      const key = settings.prefix + suffix;
      const body = contentOf(fileAt(path));
      await sendObject({ credentials, settings, key }, { type: 'video/mp4', body });
      return { key };
    },
  },
);
