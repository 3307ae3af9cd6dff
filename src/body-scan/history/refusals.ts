import { createRefusalRecord } from '#platform/outbox';

/** For a scan to which the service says no, by its session. */
export const { note: noteRefusal, forget: forgetRefusal } = createRefusalRecord('bodyScanRefusals');
