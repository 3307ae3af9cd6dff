import { simulatedState } from '#simulator/state';

import { Refusal } from '../serving/answers';
import type { Service } from '../serving/Service';

const HOST = 'log-upload.simulated.test';
const LOGS_KEPT = 20;

export interface UploadedLog {
  /** A file that comes again under the same id is kept once. */
  id: string | null;
  deviceType: string;
  serialNumber: string;
  contentType: string;
  tag: string | null;
  text: string;
}

const uploaded = simulatedState<UploadedLog[]>('cloud.logUpload.logs', () => [], {
  fleeting: true,
});

/** All uploaded files, the oldest first. */
export function uploadedLogs(): readonly UploadedLog[] {
  return uploaded.get();
}

/** Takes the logs of phones and bands, for support to read. */
export const logUpload = {
  host: HOST,
  settings: { logUploadEndpoint: `https://${HOST}` },
  routes: {
    /** @invented */ 'POST /devices/:deviceType/:serialNumber/logs': async (request, device) => {
      const { deviceType = '', serialNumber = '' } = device;
      const { headers } = request;
      const contentType = headers.get('x-content-type');
      if (!contentType) throw new Refusal(400, 'The log has no content type.');
      if (headers.get('x-devicetype') !== deviceType || headers.get('x-dsn') !== serialNumber) {
        throw new Refusal(400, 'The headers name another device than the address.');
      }

      const id = headers.get('x-upload-id');
      const tag = headers.get('x-upload-tag');
      const log = { id, deviceType, serialNumber, contentType, tag, text: await request.text() };
      if (!id || !uploadedLogs().some((earlier) => earlier.id === id)) {
        uploaded.update((earlier) => [...earlier, log].slice(-LOGS_KEPT));
      }
      return new Response('Thanks');
    },
  },
} satisfies Service;
