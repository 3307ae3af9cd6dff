export interface Subscription {
  moduleName: string;
  eventName: string;
  /** Only a handler of the back button answers something. */
  listener: (payload: unknown) => unknown;
}

/** What the phone knows of one loaded copy of the application. */
export interface Connection {
  subscriptions: Set<Subscription>;
}

// None of this is simulated state: a reset leaves the application running and listening.
let latest: Connection | undefined;
/** A new object for each run, so that a connection that is put back owes no old answer. */
let run: { connection: Connection } | undefined;
const killListeners = new Set<() => void>();
const startListeners = new Set<() => void>();
const subscribeListeners = new Map<string, () => void>();

/** A phone runs one copy of the application: a new one ends the one before. */
export function openConnection(): Connection {
  kill();
  latest = { subscriptions: new Set() };
  run = { connection: latest };
  for (const listener of startListeners) listener();
  return latest;
}

/** For a module that has something to do when the application starts, before that listens. */
export function onStart(listener: () => void): void {
  startListeners.add(listener);
}

/** For a module with something to tell as soon as the application listens to that event of it. */
export function onSubscribe(moduleName: string, eventName: string, listener: () => void): void {
  subscribeListeners.set(`${moduleName}.${eventName}`, listener);
}

export function subscribe(connection: Connection, subscription: Subscription): void {
  connection.subscriptions.add(subscription);
  const tell = subscribeListeners.get(`${subscription.moduleName}.${subscription.eventName}`);
  if (tell) queueMicrotask(tell);
}

/** Cuts the application off: no call of it reaches the phone, and nothing reaches it. */
export function kill(): void {
  if (!run) return;
  run = undefined;
  for (const listener of killListeners) listener();
}

/** For a module that has something to close when the application dies. */
export function onKill(listener: () => void): void {
  killListeners.add(listener);
}

export function runningConnection(): Connection | undefined {
  return run?.connection;
}

/** Tells, now and later, whether the run that is making a call on this connection still lives. */
export function watchRun(connection: Connection): () => boolean {
  const watched = run;
  return () => run === watched && run?.connection === connection;
}

/** Whether any copy of the application was loaded, though it may be killed by now. */
export const hasConnected = () => latest !== undefined;

/** Notes the latest connection. The returned function makes it the running one again. */
export function saveConnection(): () => void {
  const saved = latest;
  return () => {
    if (run?.connection === saved) return;
    kill();
    latest = saved;
    run = saved && { connection: saved };
  };
}
