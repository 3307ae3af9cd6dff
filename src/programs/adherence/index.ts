export * from './notBuilt';
