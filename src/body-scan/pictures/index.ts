export * from './pictures';
export * from './bodies';
