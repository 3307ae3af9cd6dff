import { keepPromised, type Promised, unpromised } from '#simulator/promises';

import { copy } from './copy';
import { runningConnection } from './runningApplication';

interface ModuleOptions<FunctionName = PropertyKey> {
  /**
   * The subject for a step's name, read from the call's first argument. It must never be a value.
   */
  subjectOf?: (firstArgument: unknown) => string | undefined;
  /**
   * Whether the module's calls are no steps. Modules such as metrics only record, and would hide
   * the real steps.
   */
  takesNoSteps?: boolean;
  /** Whether this phone has the module. */
  isPresent?: () => boolean;
  /** Functions that a phone may lack: `unpromised` takes them away. */
  extras?: readonly FunctionName[];
  /** What an answer or payload is sure to have, by function or event. Without a line, all of it. */
  promises?: Readonly<Record<string, Promised>>;
}

export interface SimulatedModule extends ModuleOptions {
  name: string;
  native: object;
}

interface Emitter<Events> {
  emit: <Name extends keyof Events & string>(eventName: Name, payload: Events[Name]) => void;
}

const modules = new Map<string, SimulatedModule>();

/**
 * Gives the phone a native module. `native` is what the application calls: plain functions on the
 * module's state, since steps, copying and kills are the bridge's business.
 */
export function simulateModule<Contract extends object, Events = object>(
  name: string,
  native: Contract,
  options: ModuleOptions<keyof Contract> = {},
): Emitter<Events> {
  if (modules.has(name)) throw new Error(`The simulated phone has a module "${name}" already.`);

  modules.set(name, { name, native, ...options });
  return { emit: (eventName, payload) => sendEvent(name, eventName, payload) };
}

export function findSimulatedModule(name: string): SimulatedModule | undefined {
  const module = modules.get(name);
  return module?.isPresent?.() === false ? undefined : module;
}

/** The module's function, unless a test has asked to leave out what a phone may lack. */
export function findMember({ native, extras = [] }: SimulatedModule, memberName: string): unknown {
  if (extras.includes(memberName) && unpromised.get() !== 'sent') return undefined;
  return Reflect.get(native, memberName);
}

/** Sends the application an event. If none is running, the event is lost. */
export function sendEvent(moduleName: string, eventName: string, payload: unknown): void {
  const connection = runningConnection();
  if (!connection) return;

  const listening = [...connection.subscriptions].filter(
    (subscription) =>
      subscription.moduleName === moduleName && subscription.eventName === eventName,
  );
  const promised = modules.get(moduleName)?.promises?.[eventName] ?? true;
  for (const { listener } of listening) {
    if (runningConnection() === connection) listener(copy(keepPromised(payload, promised)));
  }
}
