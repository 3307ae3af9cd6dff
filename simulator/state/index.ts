export {
  keepStateIn,
  readSimulatedState,
  resetSimulatedState,
  simulatedState,
  subscribeToSimulatedState,
} from './simulatedState';
