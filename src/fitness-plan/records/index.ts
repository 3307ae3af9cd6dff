// What the phone knows of the plan, and its words. Nothing else is loaded with them.

export * from './enumerations';
export * from './plan';
