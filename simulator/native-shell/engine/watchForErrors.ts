import { engine } from '../surroundings/engine';
import { isRecord } from './values';

/** Hears of every error that the application doesn't handle or that it logs. */
export function watchForErrors() {
  let fail: (error: Error) => void = () => {};
  const failure = new Promise<never>((_, reject) => {
    fail = reject;
  });
  // Callers that wait for something in the application get this error there, so it mustn't count as
  // unhandled.
  failure.catch(() => {});

  function describe(error: unknown): string {
    const hasStack = isRecord(error) && typeof error.stack === 'string';
    return hasStack ? String(error.stack) : String(error);
  }

  /** The stack of the application's error tells more than a new one would. */
  const end = (message: string) => fail(Object.assign(new Error(message), { stack: message }));

  function report(error: unknown, { isFatal }: { isFatal: boolean }) {
    const description = describe(error);
    if (isFatal) end(`The application ended with: ${description}`);
    else console.error(`The application logged: ${description}`);
  }

  engine.watchRejections((reason) => end(`Nobody handled a rejection: ${describe(reason)}`));

  return {
    failure,
    report,
    globals: {
      RN$handleException(error: unknown, isFatal: boolean) {
        report(error, { isFatal });
        return true;
      },
      RN$hasHandledFatalException: () => false,
      RN$notifyOfFatalException() {},
      RN$inExceptionHandler: () => false,
      // Logged errors also arrive above, with their stacks.
      nativeLoggingHook() {},
    },
  };
}
