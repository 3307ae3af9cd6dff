import * as v from 'valibot';

/**
 * A failure is recognized by its fields and not by its class, because the phone doesn't always
 * reject with an `Error`.
 */
const ErrorLike = v.object({
  name: v.fallback(v.string(), ''),
  code: v.fallback(v.pipe(v.union([v.string(), v.number()]), v.transform(String)), ''),
  message: v.fallback(v.string(), ''),
  stack: v.fallback(v.string(), ''),
});

function readError(failure: unknown) {
  const { success, output } = v.safeParse(ErrorLike, failure);
  return success && (output.code || output.name) ? output : undefined;
}

/** The metric that counts this failure. */
export function errorMetricName(failure: unknown): string {
  if (typeof failure === 'string') return failure;

  const error = readError(failure);
  return error ? error.code || error.name : 'InvalidError';
}

export function describeFailure(failure: unknown): string {
  const error = readError(failure);
  if (error) return `${error.name} ${error.code} ${error.message}\n${error.stack}`;

  try {
    return `Failed with ${JSON.stringify(failure)}`;
  } catch {
    return 'Failed with a value that has no JSON text';
  }
}
