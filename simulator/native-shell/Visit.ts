import type { Examiner, Fault, Specifications } from './checks/createExaminer';
import type { PhoneSystem } from './engine/values';
import type { PhoneOptions } from './startPhone';
import type { Hand } from './touch/createHand';
import type { PageOpener } from './touch/createPageOpener';

/** What somebody does with a release bundle on a new phone. */
export interface Visit {
  phone?: PhoneOptions;
  /** Before the application starts. */
  prepare?(): void;
  walk(hand: Hand, phone: VisitedPhone): Promise<void>;
}

export interface VisitedPhone {
  opener: PageOpener;
  /** Sees what is on the screen now. A touch has that done by itself, before it leaves a page. */
  examine(): Promise<void>;
  takeFaults: Examiner['takeFaults'];
  /** What the visit was told to see to. */
  subjects: readonly string[];
  /** Tells those outside of the engine. */
  tell(subject: string, faults?: readonly Fault[]): void;
}

/** What the engine is given with the bundle. */
export interface Task {
  system: PhoneSystem;
  /** Which of the file's visits. */
  visit: string;
  subjects: readonly string[];
  /** What the bundle has registered its root component as. */
  application: string;
  specifications: Specifications;
}

/** One of the lines that come out of the engine. */
export interface Message {
  subject: string;
  faults: readonly Fault[];
}
