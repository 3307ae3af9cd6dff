/** Not built yet: it tells nobody. */
export function showRecalculationErrorToast(): void {}
