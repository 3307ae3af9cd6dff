import type { DataDeletionScope } from '#core/manifest';

/** The data to delete: body scans, voice tone, movement, or everything. */
export const AppDeletionScope = {
  VBC: 'VBC',
  Verrin: 'Verrin',
  Brask: 'Brask',
  All: 'All',
} as const satisfies { [Scope in DataDeletionScope]: Scope };
export type AppDeletionScope = DataDeletionScope;
