import { useState } from 'react';

import { describeError } from '#platform/utilities';

/** Runs one action at a time, with a line that tells how it goes. */
export function useDebugAction() {
  const [status, setStatus] = useState('');
  const [isBusy, setIsBusy] = useState(false);

  async function run(name: string, action: () => Promise<string | void>): Promise<void> {
    setIsBusy(true);
    setStatus(`${name} …`);
    try {
      setStatus((await action()) ?? `${name}: done`);
    } catch (error) {
      setStatus(`${name}: ${describeError(error)}`);
    } finally {
      setIsBusy(false);
    }
  }

  return { status, isBusy, run };
}
