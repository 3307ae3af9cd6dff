import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';

export const MAYA = 'person-maya';

export const service = simulatedCloud.service('healthData');

/** Maya's heights or weights, the oldest first. She has 1.68 m and 61.5 kg from long ago. */
export const amountsOf = (type: 'Height' | 'Weight') =>
  simulatedHealthData.recordsOf(MAYA, type).map(({ amount }) => amount);
