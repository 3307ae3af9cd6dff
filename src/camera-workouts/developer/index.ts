// Import this lazily, as the checklist only shows it to testers.
export { DebugFeatures } from './features/DebugFeatures';
