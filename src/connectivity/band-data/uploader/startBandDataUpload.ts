import { onUploadHandedOver } from '#native';
import { subscribeToPersonChange } from '#platform/authentication';

import { createUploader } from './createUploader';

let running: { wake: () => void; stop: () => void } | undefined;

function start() {
  const uploader = createUploader();
  const wake = () => void uploader.uploadWhatWaits();
  const subscriptions = [onUploadHandedOver(wake), subscribeToPersonChange(wake)];

  function stop() {
    for (const unsubscribe of subscriptions) unsubscribe();
    void uploader.stop();
    if (running?.stop === stop) running = undefined;
  }

  return { wake, stop };
}

/**
 * Uploads what the pipeline reads from now on, and what an earlier run has left, until the returned
 * function is called. It waits for nothing, and there is one uploader however often it is called.
 */
export function startBandDataUpload(): () => void {
  running ??= start();
  running.wake();
  return running.stop;
}
