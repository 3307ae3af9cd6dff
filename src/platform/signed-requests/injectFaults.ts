import { isDebugBuild, Log, sleep } from '#platform/utilities';

interface InjectedFault {
  /** The fraction of calls that fail, from 0 to 1. */
  errorRate?: number;
  latencyMs?: number;
}

/**
 * Artificial faults by operation name. Developer pages set them, and only a debug build uses them.
 */
export const networkDebugConfiguration = new Map<string, InjectedFault>();

/**
 * Makes a call, and then fails or delays its result, as configured. The call itself is always made
 * immediately.
 */
export async function injectFaults<Result>(
  name: string,
  logTag: string,
  call: () => Promise<Result>,
): Promise<Result> {
  const fault = isDebugBuild() ? networkDebugConfiguration.get(name) : undefined;
  const { errorRate, latencyMs } = fault ?? {};
  const warn = (what: string) =>
    Log.warn(logTag, `[${logTag}] Simulating network call ${what} for ${name}`);

  if (latencyMs) warn(`latency of ${latencyMs}`);
  const latency = latencyMs ? sleep(latencyMs) : undefined;
  try {
    const result = await call();
    if (!errorRate || Math.random() > errorRate) return result;

    warn('failure');
    throw new Error('Injected Failure');
  } finally {
    await latency;
  }
}
