/** The steps of a sync, in their order. `read`, `upload` and `stored` come once or more. */
export const syncSteps = [
  'request',
  'answer',
  'read',
  'upload',
  'stored',
  'confirm',
  'process',
  'done',
] as const;

export type SyncStep = (typeof syncSteps)[number];
