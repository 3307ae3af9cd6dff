/**
 * Loads the progress and update modules when first called, not at start.
 */
export const loadProgress = () => import('#onboarding/progress');
export const loadOta = () => import('#onboarding/ota');
