export {
  keepStateIn,
  readSimulatedState,
  resetSimulatedState,
  saveSimulatedState,
  simulatedState,
  subscribeToSimulatedState,
} from './simulatedState';
