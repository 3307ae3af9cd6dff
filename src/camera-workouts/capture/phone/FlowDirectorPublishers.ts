/** Tell the store how the phone stands and whether it's online. */
export interface FlowDirectorPublishers {
  /** In degrees, as it was told last. 0 until then. */
  readonly pitchAngle: number;
  readonly levelerPublisher: {
    start(): void;
    stop(): void;
    /** For developers: as if the phone had told it. */
    notifyNewDebugAngle(angle: number): void;
  };
  /** The network alone. */
  startDefaultPublishers(): void;
  dispose(): void;
}
