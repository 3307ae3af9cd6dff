import { logOnDevice } from './shellModules';

/** The toolkit reports these in development only: a release would lose them. */
export function logUnhandledRejections(): void {
  const engine: unknown = Reflect.get(globalThis, 'HermesInternal');
  const track: unknown = engine && Reflect.get(Object(engine), 'enablePromiseRejectionTracker');
  if (typeof track !== 'function') return;

  track({
    allRejections: true,
    onUnhandled(_id: number, reason: unknown) {
      const stack = reason instanceof Error ? reason.stack : undefined;
      logOnDevice('UnhandledRejection', stack ?? String(reason));
    },
    onHandled() {},
  });
}
