import { recordEnrollmentCounter } from '../../data/profile';
import { vbmDomainLogEvent } from '../../features';

export const count = (name: string): void => recordEnrollmentCounter(name, 'count', 1);

export const logEvent = (name: string, attributes: Record<string, string> = {}): void =>
  void vbmDomainLogEvent({ name, attributes, metrics: {} });
