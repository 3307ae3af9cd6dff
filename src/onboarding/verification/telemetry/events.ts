import { sendAppDomainLogEvent } from '#platform/analytics';
import { describeError } from '#platform/utilities';

export const event = (name: string) => () => sendAppDomainLogEvent(name);

export const errorEvent = (name: string) => (error: unknown) =>
  sendAppDomainLogEvent(name, { error: describeError(error) });
