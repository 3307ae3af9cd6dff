interface RejectionTracker {
  allRejections: boolean;
  onUnhandled(id: number, reason: unknown): void;
}

/** The global object, which is all that the bundle will see. The stand-in's own script stands aside. */
declare const phoneGlobal: typeof globalThis;

/** The same object under the name that the engine's command gives it. */
declare const hermes: {
  print(text: string): void;
  /** Runs the work once all promises have settled, whatever the delay. */
  setTimeout(work: () => void): unknown;
  HermesInternal: { enablePromiseRejectionTracker(tracker: RejectionTracker): void };
};

/** The engine's own functions, saved before any script changes them. */
export const engine = {
  global: phoneGlobal,
  Date: phoneGlobal.Date,
  print: hermes.print,
  giveTurn: hermes.setTimeout,
  watchRejections(onUnhandled: (reason: unknown) => void): void {
    hermes.HermesInternal.enablePromiseRejectionTracker({
      allRejections: true,
      onUnhandled: (_id, reason) => onUnhandled(reason),
    });
  },
};

/** Globals that the engine's command has, but no phone. */
const OF_THE_COMMAND = [
  '$262',
  'alert',
  'clearTimeout',
  'console',
  'createHeapSnapshot',
  'gc',
  'loadSegment',
  'print',
  'quit',
  'setImmediate',
  'setTimeout',
];

for (const name of OF_THE_COMMAND) Reflect.deleteProperty(phoneGlobal, name);
