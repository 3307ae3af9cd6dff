import type { DateTime } from 'luxon';

import type { Domain } from '#platform/catalog';

/**
 * Tells the programs that a session was added, changed or deleted by hand. It does nothing until
 * this domain is built.
 */
export function updateLabsForManualSession(
  _sessionStart: DateTime,
  _domain: Domain,
  _modificationAction: string,
): void {}
