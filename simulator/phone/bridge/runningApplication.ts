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
/**
 * This object is replaced for each run, so that a connection that is restored owes no old answer.
 */
let run: { connection: Connection } | undefined;
const killListeners = new Set<() => void>();
const startListeners = new Set<() => void>();
const subscribeListeners = new Map<string, () => void>();

/** Connects a new copy of the application. A phone runs one, so this ends the one before. */
export function openConnection(): Connection {
  kill();
  latest = { subscriptions: new Set() };
  run = { connection: latest };
  for (const listener of startListeners) listener();
  return latest;
}

/** Lets a module do something when the application starts, before that listens. */
export function onStart(listener: () => void): void {
  startListeners.add(listener);
}

/** Lets a module send something as soon as the application listens to that event. */
export function onSubscribe(moduleName: string, eventName: string, listener: () => void): void {
  subscribeListeners.set(`${moduleName}.${eventName}`, listener);
}

export function subscribe(connection: Connection, subscription: Subscription): void {
  connection.subscriptions.add(subscription);
  const tell = subscribeListeners.get(`${subscription.moduleName}.${subscription.eventName}`);
  if (tell) queueMicrotask(tell);
}

/** Kills the application: none of its calls reach the phone, and no event reaches it. */
export function kill(): void {
  if (!run) return;
  run = undefined;
  for (const listener of killListeners) listener();
}

/** Lets a module close something when the application is killed. */
export function onKill(listener: () => void): void {
  killListeners.add(listener);
}

export function runningConnection(): Connection | undefined {
  return run?.connection;
}

/** Answers a function that tells whether the run that made this call is still alive. */
export function watchRun(connection: Connection): () => boolean {
  const watched = run;
  return () => run === watched && run?.connection === connection;
}

/** Whether any copy of the application was loaded, even if it was killed since. */
export const hasConnected = () => latest !== undefined;

/** Saves the latest connection. The returned function makes it the running one again. */
export function saveConnection(): () => void {
  const saved = latest;
  return () => {
    if (run?.connection === saved) return;
    kill();
    latest = saved;
    run = saved && { connection: saved };
  };
}
