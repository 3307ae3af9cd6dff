import { DeletionScope } from '#platform/privacy-client';

import { UnknownDeletionScopeException } from '../requests/errors';
import { getString } from '../strings';

const KINDS = {
  [DeletionScope.VBC_SCANS]: 'body',
  [DeletionScope.VBM_SESSIONS]: 'voice',
  [DeletionScope.BRASK_SESSIONS]: 'brask',
} as const;

/** A single kind of data, which can be deleted without a code or a PIN. */
export type SingleScope = keyof typeof KINDS;

/**
 * Returns the texts of a scope. Throws for others, as a page can be opened by its name with any
 * parameters.
 */
export function textsOfScope(scope: SingleScope) {
  if (!Object.hasOwn(KINDS, scope)) throw new UnknownDeletionScopeException(scope);

  const kind = KINDS[scope];
  return {
    title: getString(`privacy_domain_deletion_${kind}_title`),
    text: getString(`privacy_domain_deletion_${kind}_text`),
    success: getString(`privacy_domain_deletion_${kind}_success`),
  };
}
