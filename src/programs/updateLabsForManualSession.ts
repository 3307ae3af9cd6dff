import type { DateTime } from 'luxon';

import type { Domain } from '#platform/catalog';
import { describeError, Log } from '#platform/utilities';

/**
 * Tells the programs that a session was added, changed or deleted by hand. The caller doesn't wait
 * for it.
 */
export function updateLabsForManualSession(
  sessionStart: DateTime,
  domain: Domain,
  modificationAction: string,
): void {
  Log.info(
    'RiDez_SessionManuallyModified',
    `Manual session modification reported. Session start time: ${sessionStart.toISO()}. Domain: ${domain}. Modification action: ${modificationAction}`,
  );
  if (domain !== 'ACTIVITY') return;
  import('#programs/data')
    .then(({ refreshActiveLabsForManualSession }) =>
      refreshActiveLabsForManualSession(domain, sessionStart),
    )
    .catch((error: unknown) =>
      Log.error(
        'RiDez_SessionManuallyModified',
        `The programs don't know of the change: ${describeError(error)}`,
      ),
    );
}
