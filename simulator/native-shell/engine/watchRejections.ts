import type { Realm } from './Realm';

type OnRejection = (reason: unknown) => void;

/** The applications that run, each with the realm that its promises come from. */
const running = new Map<Realm, OnRejection>();
let isListening = false;

function onRejection(reason: unknown, promise: unknown) {
  for (const [realm, tell] of running) {
    if (promise instanceof realm.Promise) {
      tell(reason);
      return;
    }
  }
  // One of Node's own ends the process, as it would without this listener. What is left comes from
  // an application that has been stopped.
  const isAlone = process.listenerCount('unhandledRejection') === 1;
  if (promise instanceof Promise && isAlone) throw reason;
}

/** Hears of each rejection in that realm that nobody handles, until the returned function is called. */
export function watchRejections(realm: Realm, tell: OnRejection): () => void {
  if (!isListening) process.on('unhandledRejection', onRejection);
  isListening = true;
  running.set(realm, tell);
  return () => void running.delete(realm);
}
