/** Where the phone and the person stand. It's told when one of the flags changes. */
export interface PhoneReading {
  /** The phone leans as it should. */
  isLevelerValid: boolean;
  /** All of the person is in the picture. */
  isPersonInFrame: boolean;
}

/** The phone's angle and what its camera sees of a person. Both stand still until they're started. */
export const phoneWatch = {
  startLeveler: (): void => {},
  /** The person goes on with the phone as it stands: until the next session its angle is no matter. */
  skipLeveler: (): void => {},
  startPersonDetection: (): void => {},
  stopAll: (): void => {},
  subscribe: (_listener: (reading: PhoneReading) => void) => () => {},
  /** What was seen of the person since the detection has started. */
  getKeypointHistory: (): readonly unknown[] => [],
};
