type BatteryEvent =
  | 'startEvaluationSession'
  | 'endEvaluationSession'
  | 'startCorrectiveSession'
  | 'endCorrectiveSession';

/** What a session costs the phone. None of it rejects. */
export const batteryMetricsRecorder = {
  /** When a session starts. */
  updateBatteryPercentage: async (_event: BatteryEvent): Promise<void> => {},
  // When it ends.
  recordBatteryPercentage: async (_event: BatteryEvent): Promise<void> => {},
  recordBatteryConsumption: async (_event: BatteryEvent): Promise<void> => {},
};
