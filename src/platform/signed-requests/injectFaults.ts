import { isDebugBuild, Log, sleep } from '#platform/utilities';

interface InjectedFault {
  /** From 0 to 1. */
  errorRate?: number;
  latencyMs?: number;
}

/** By operation name. Developer pages write here, and only a debug build reads it. */
export const networkDebugConfiguration = new Map<string, InjectedFault>();

/** The call is always made, and at once. Only what its caller gets is failed or held back. */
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
