export {
  keepStateIn,
  resetSimulatedState,
  simulatedState,
  subscribeToSimulatedState,
  type SimulatedState,
} from './simulatedState';
