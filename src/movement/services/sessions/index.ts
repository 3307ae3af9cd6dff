export { braskSessionManager } from './braskSessionManager';
export type { StartedExercise } from './orchestrator';
