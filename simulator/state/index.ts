export {
  keepStateIn,
  resetSimulatedState,
  simulatedState,
  subscribeToSimulatedState,
} from './simulatedState';
