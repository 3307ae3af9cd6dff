import * as v from 'valibot';

import { isHttpsAddress } from '#ui/pages';

import { thirdPartyQueryMetricsRecorder, type Operation } from '../metrics';
import { callService, type Call } from './callService';
import { PartnerLinkInfo, PartnerLinkStatus } from './records';

const LinkStatuses = v.object({ partnerLinkStatuses: v.array(PartnerLinkStatus) });
const ApprovalPage = v.object({ Location: v.pipe(v.string(), v.check(isHttpsAddress)) });
const Removal = v.object({ result: v.optional(v.unknown()) });

/** Measures a call to the service. Without a schema, the answer isn't read. */
function measured<Answer = void>(
  operation: Operation,
  call: Call,
  schema?: v.GenericSchema<unknown, Answer>,
) {
  const inForegroundOnly = thirdPartyQueryMetricsRecorder.decorateAsync(operation, false);
  return inForegroundOnly(() => callService(operation, call, schema))();
}

const pathOf = (partnerId: string) => `/partners/${encodeURIComponent(partnerId)}`;

export function getPartnerLinkStatuses() {
  return measured('getPartnerLinkStatuses', { method: 'GET', path: '/partners' }, LinkStatuses);
}

export function getPartnerLinkInfo(partnerId: string) {
  return measured(
    'getPartnerLinkInfo',
    { method: 'GET', path: pathOf(partnerId) },
    PartnerLinkInfo,
  );
}

/**
 * Returns the address at which the person approves the link. `entitlements` is a list of
 * identifiers as JSON. Nothing is shared before the approval.
 */
export function getAuthorizationCallbackUrl(partnerId: string, entitlements: string) {
  const path = `${pathOf(partnerId)}/link`;
  return measured(
    'getAuthorizationCallbackUrl',
    { method: 'POST', path, body: { entitlements } },
    ApprovalPage,
  );
}

/** Removes a link. That has only worked if `result` is "Success". */
export function deauthorize(partnerId: string) {
  return measured('deauthorize', { method: 'DELETE', path: `${pathOf(partnerId)}/link` }, Removal);
}

export function updateEntitlements(partnerId: string, entitlements: readonly string[]) {
  const path = `${pathOf(partnerId)}/entitlements`;
  return measured('updateEntitlements', { method: 'PUT', path, body: { entitlements } });
}
