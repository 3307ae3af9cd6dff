/**
 * How often a failed test or journey is repeated. That only happens in CI, which lists them.
 * Locally, an unsteady test fails and gets fixed.
 */
export const retries = process.env.CI ? 1 : 0;
