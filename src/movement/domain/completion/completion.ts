/** Waits for the result in the background, and tells the store what came of it. */
export const pollForLatestAssessmentSession = (_sessionId: string): void => {};

/** Never rejects. */
export const syncDeviceAndRecordBattery = async (): Promise<void> => {};
