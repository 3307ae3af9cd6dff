/**
 * How often a failed test or journey is run again. Only in CI, which names those that needed it:
 * at a desk, an unsteady test fails and gets mended.
 */
export const retries = process.env.CI ? 1 : 0;
