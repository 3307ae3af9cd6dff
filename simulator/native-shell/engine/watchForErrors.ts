import { type AnyFunction, isFunction, isRecord, type Realm } from './Realm';
import { traceToSources } from './traceToSources';
import { watchRejections } from './watchRejections';

interface RejectionTracker {
  allRejections?: boolean;
  onUnhandled?: AnyFunction;
}

/** Hears of every error that the application doesn't handle, and of what it logs as one. */
export function watchForErrors(realm: Realm, bundle: string) {
  let fail: (error: Error) => void = () => {};
  const failure = new Promise<never>((_, reject) => {
    fail = reject;
  });
  // Whoever waits for something in the application hears of it there.
  failure.catch(() => {});

  /** What an error says, with where it comes from. */
  function describe(error: unknown): string {
    const hasStack = isRecord(error) && typeof error.stack === 'string';
    return hasStack ? traceToSources(String(error.stack), bundle) : String(error);
  }

  let tracker: RejectionTracker = {};
  let rejections = 0;

  function report(error: unknown, { isFatal }: { isFatal: boolean }) {
    const description = describe(error);
    if (isFatal) fail(new Error(`The application ended with: ${description}`));
    else console.error(`The application logged: ${description}`);
  }

  const stop = watchRejections(realm, (reason) => {
    rejections += 1;
    tracker.onUnhandled?.(rejections, reason);
    fail(new Error(`Nobody handled a rejection: ${describe(reason)}`));
  });

  return {
    failure,
    report,
    stop,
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
      HermesInternal: {
        hasPromise: () => true,
        enablePromiseRejectionTracker(options: unknown) {
          if (isRecord(options) && isFunction(options.onUnhandled)) tracker = options;
        },
      },
    },
  };
}
