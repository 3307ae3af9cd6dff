import type { UISyncEvent, UIUpdateListener } from '#core/manifest';

type Callback = (event: UISyncEvent) => void;

let callbacks: readonly Callback[] = [];

/**
 * Calls back whenever new band data has reached the cloud, until the returned function is called.
 */
export function registerUIUpdateListener(callback: Callback): () => void {
  callbacks = [...callbacks, callback];
  return () => {
    callbacks = callbacks.filter((registered) => registered !== callback);
  };
}

export const shellUiUpdateListener: UIUpdateListener = {
  name: 'RivuzeShell',
  async update(event) {
    for (const callback of callbacks) callback(event);
  },
};
