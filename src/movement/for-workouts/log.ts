export const LOG_TAG = 'BraskPlatform';
