export type { Annotation, Property } from './checks/Annotation';
export type { Fault, NativeInterfaces } from './checks/createExaminer';
export type { Hand } from './touch/createHand';
export type { Message, Task, Visit, VisitedPhone } from './Visit';
