/** Decide when a workout is interrupted. */
export interface InterruptHandlers {
  subscribeAll(): void;
  unsubscribeAll(): void;
}
