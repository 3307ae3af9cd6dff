export { braskSessionManager } from './braskSessionManager';
export type { SessionState, StartedExercise } from './orchestrator';
