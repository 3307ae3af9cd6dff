import type { Examiner, Fault, NativeInterfaces } from './checks/createExaminer';
import type { PhoneSystem } from './engine/values';
import type { PhoneOptions } from './startPhone';
import type { Hand } from './touch/createHand';
import type { PageOpener } from './touch/createPageOpener';

/** What somebody does with a release bundle on a new phone. */
export interface Visit {
  phone?: PhoneOptions;
  /** Prepares the phone before the application starts. */
  prepare?(): void;
  walk(hand: Hand, phone: VisitedPhone): Promise<void>;
}

export interface VisitedPhone {
  opener: PageOpener;
  /** Examines what is on the screen now. A touch does that by itself, before it leaves a page. */
  examine(): Promise<void>;
  takeFaults: Examiner['takeFaults'];
  /** The subjects that the visit has to cover. */
  subjects: readonly string[];
  /** Reports a subject and its faults to the process outside of the engine. */
  tell(subject: string, faults?: readonly Fault[]): void;
}

/** What the engine is given with the bundle. */
export interface Task {
  system: PhoneSystem;
  /** The name of the visit to run. */
  visit: string;
  subjects: readonly string[];
  /** The name under which the bundle has registered its root component. */
  application: string;
  interfaces: NativeInterfaces;
}

/** One of the lines that come out of the engine. */
export interface Message {
  subject: string;
  faults: readonly Fault[];
}
