/** Whether this phone can run a workout. Until that is known, the store has no answer. */
export interface DeviceCompatibility {
  populateStoreWithCurrentCompatibilityStatus(): Promise<void>;
  /** Android lets the pose model in that file look at pictures, and times it. */
  checkCompatibility(poseModelPath?: string): Promise<void>;
  dispose(): void;
}
