import { engine } from '../surroundings/engine';
import { isRecord } from './values';

/** Hears of every error that the application doesn't handle, and of what it logs as one. */
export function watchForErrors() {
  let fail: (error: Error) => void = () => {};
  const failure = new Promise<never>((_, reject) => {
    fail = reject;
  });
  // Whoever waits for something in the application hears of it there.
  failure.catch(() => {});

  function describe(error: unknown): string {
    const hasStack = isRecord(error) && typeof error.stack === 'string';
    return hasStack ? String(error.stack) : String(error);
  }

  /** The application's stack tells more than this one. */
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
      // What is logged as an error arrives above, too, and with its stack.
      nativeLoggingHook() {},
    },
  };
}
