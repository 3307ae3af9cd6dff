import * as v from 'valibot';

import { createPersonRecord } from '#platform/authentication';
import { isStoreBuild } from '#platform/utilities';

/**
 * Creates a value that the phone remembers for the person until they sign out. Its functions never
 * reject.
 */
function createFlag<Value>(name: string, schema: v.GenericSchema<unknown, Value>) {
  const record = createPersonRecord(`voiceTone.${name}`, v.nullable(schema));
  return { read: record.read, write: record.write, remove: () => record.write(null) };
}

const isSet = (flag: { read: () => Promise<boolean | null> }) => async () =>
  (await flag.read()) === true;

const lastKnownMicStatus = createFlag('lastKnownMicStatus', v.boolean());
/** Whether the band's microphone was on when it was last seen. */
export const getIsLastKnownMicStatusEnabled = isSet(lastKnownMicStatus);
export const setIsLastKnownMicStatusEnabled = lastKnownMicStatus.write;

const enrollmentStatus = createFlag('enrollmentStatus', v.boolean());
const hasEverEnrolled = createFlag('hasEverEnrolled', v.boolean());
const unfinishedEnrollment = createFlag('unfinishedEnrollment', v.boolean());
/** Whether a profile is stored, or partly stored, whose enrollment hasn't succeeded. */
export const getIsEnrollmentUnfinished = isSet(unfinishedEnrollment);
export const setIsEnrollmentUnfinished = unfinishedEnrollment.write;
/**
 * Whether the person has a voice profile, as the phone remembers. Null if it doesn't: then ask the
 * voice profile store.
 */
export const getEnrollmentStatusFromStorage = enrollmentStatus.read;
export const getHasEverEnrolledFromStorage = isSet(hasEverEnrolled);
export async function setEnrollmentStatusToStorage(isEnrolled: boolean): Promise<void> {
  // This comes first: if the application ended in between, the next start would delete the profile.
  if (isEnrolled) await unfinishedEnrollment.remove();
  await enrollmentStatus.write(isEnrolled);
  if (isEnrolled) await hasEverEnrolled.write(true);
}
/** Clears all flags of the enrollment at once. Answers a promise for each. */
export const clearEnrollmentFromStorage = (): Promise<void>[] => [
  enrollmentStatus.remove(),
  hasEverEnrolled.remove(),
];

const owedSchedule = createFlag('owedSchedule', v.boolean());
/** Whether the band has got the voice, but perhaps not its schedule. */
export const getIsScheduleOwed = isSet(owedSchedule);
export const setIsScheduleOwed = owedSchedule.write;

const scheduleBanner = createFlag('shouldDismissScheduleBanner', v.boolean());
export const getShouldDismissScheduleBannerFromStorage = isSet(scheduleBanner);
export const setShouldDismissScheduleBannerInStorage = () => scheduleBanner.write(true);
export const removeShouldDismissScheduleBannerFromStorage = scheduleBanner.remove;

const liveBanner = createFlag('shouldDismissLiveBanner', v.boolean());
export const getShouldDismissLiveBannerFromStorage = isSet(liveBanner);
export const setShouldDismissLiveBannerInStorage = () => liveBanner.write(true);
export const removeShouldDismissLiveBannerFromStorage = liveBanner.remove;

const hasSessionHistory = createFlag('hasSessionHistory', v.boolean());
/** Whether the person has conversations, as last known. Null while nobody has answered. */
export const getHasVbmSessionHistoryFromCache = hasSessionHistory.read;
export const setHasVbmSessionHistoryInCache = hasSessionHistory.write;

// The time of the latest conversation, as an ISO 8601 text.
const latestSession = createFlag('latestSessionDateTime', v.string());
export const getLatestVbmSessionDateTimeFromStorage = latestSession.read;
export const setLatestVbmSessionDateTimeToStorage = latestSession.write;
export const removeLatestVbmSessionDateTimeFromStorage = latestSession.remove;

const erasure = createFlag('conversationsErasedAt', v.string());
/** When all conversations were last deleted. The service takes some time to delete its own. */
export const getConversationsErasedAt = erasure.read;
export const setConversationsErasedAt = erasure.write;

const lastVisit = createFlag('lastVisitedToneIngress', v.string());
export const getLastVisitedToneIngressTimestamp = lastVisit.read;
export const setLastVisitedToneIngressTimestamp = lastVisit.write;

const batteryCard = createFlag('batteryCardFirstShown', v.string());
/** When the feed first showed the battery card after the last visit to tone. */
export const getDOUCardFirstShownTimestamp = batteryCard.read;
export const setDOUCardFirstShownTimestamp = batteryCard.write;
export const removeDOUCardFirstShownTimestamp = batteryCard.remove;

const dataCollection = createFlag('dataCollection', v.boolean());
/**
 * Whether this is a developer who collects data. For them, the list of conversations shows the
 * state of each upload, and the landing page has a link to the debug menu.
 */
export const isDataCollectionUser = async () =>
  !isStoreBuild() && (await dataCollection.read()) === true;
export const setIsDataCollectionUser = dataCollection.write;
