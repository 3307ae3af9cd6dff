// All answer no until this domain is built.

/** Whether the person has a personalised fitness plan. */
export function isPfpUser(): Promise<boolean> {
  return Promise.resolve(false);
}

/** Whether onboarding asks for the person's wellness objectives. */
export function isWobEnabledInOobe(): Promise<boolean> {
  return Promise.resolve(false);
}

/** Whether the settings offer to change them. */
export function isWobEnabledInAppSettings(): Promise<boolean> {
  return Promise.resolve(false);
}
