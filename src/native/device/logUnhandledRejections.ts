import { logOnDevice } from './shellModules';

/** Logs unhandled rejections, as the toolkit only reports them in development. */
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
