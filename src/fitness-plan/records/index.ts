// The records of what the phone knows about the plan, and their words. Nothing else is loaded with
// them.

export * from './enumerations';
export * from './plan';
