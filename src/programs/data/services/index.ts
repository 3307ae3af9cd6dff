export { cancelUserExperiment } from './cancelUserExperiment';
export * from './catalog';
export * from './experiments';
export * from './healthSessions';
export * from './media';
export * from './savedCards';
export { startProgram } from './startProgram';
