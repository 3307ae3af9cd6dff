import { record } from '#platform/metrics';
import { createLogger, describeError } from '#platform/utilities';

import { vbcLogEvent } from '../../common';
import { VbcAssetService } from '../../history';

const NAME = 'vbc_consumed_storage_mb';
const BYTES_IN_MEGABYTE = 1024 ** 2;

const log = createLogger('VbcAssetService');

/** Reports how much room the person's photos and models take on this phone. */
export async function reportConsumedStorageSize(): Promise<void> {
  let bytes: number;
  try {
    bytes = await VbcAssetService.getConsumedStorageSize();
  } catch (error) {
    log.warn(`Failed to calculate the consumed storage size: ${describeError(error)}`);
    return;
  }
  const megabytes = Math.round((bytes / BYTES_IN_MEGABYTE) * 100) / 100;
  log.debug(`consumed storage space: ${megabytes} MB`);
  await vbcLogEvent({
    name: 'PageInteraction',
    attributes: { event_name: NAME },
    metrics: { vbcTotalConsumedSpace: megabytes },
  });
  record({ type: 'Counter', source: NAME, name: 'Count', value: megabytes });
}
