export * from './icons';
export * from './pictures';
