export * from './pictures';
export * from './bodies';
export * from './onboarding';
export * from './results';
export * from './feed';
