export { findAccount, listAccounts, type Account } from './accounts';
export { nightEndingOn, type Night, type SleepStage } from './nights';
export { personsOf, type Person } from './persons';
export { stepsOn, type StepSlot } from './steps';
