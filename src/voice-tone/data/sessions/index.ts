// Conversations, on the phone and in the service.

export { getDailySummaryOfPhone, getVbmDailySummary } from './dailySummary';
export type { PutVbmSessionInput } from './documents';
export { foldIntoDay } from './foldIntoDay';
export { getSessionDetails, getTelvoVersion, getVbmSessionHistory } from './networkClients';
export { deleteVbmSession, uploadVbmSession } from './operations';
export { countTimeout, SERVICE_LIMIT_MS, timeoutGuard } from './timeoutGuard';
export { deleteSession, getSession, scheduleUploadOfAllSessions } from './toneSessionStore';
