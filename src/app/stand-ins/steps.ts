// Steps of rooms that aren't built yet, each called at its place already. When a room stands, its
// caller imports the step from there, and the stand-in goes.

/** For `#feedback/review`. */
export function registerAppStateWithUpdateDailyUsageForRateThisAppActionsTracker(): void {}

/** For `#feedback/form`. */
export function initializePreviaFeedbackShakeDetection(): void {}
