// Load it lazily: the checklist shows these options to testers.
export { DebugFeatures } from './features/DebugFeatures';
