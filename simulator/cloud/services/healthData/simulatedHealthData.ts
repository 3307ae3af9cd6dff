import { answerNextWith } from './cannedAnswers';
import { putRecords, recordsOf } from './recordStore';
import { putSession, sessionsOf } from './sessionStore';
import { addDeletion, deletionsOf } from './slices/dataDeletion';
import { privacySettingsOf, setPrivacySettings } from './slices/privacySettings';
import { profileOf, setProfile } from './slices/profile';

/** What the health data service holds of each person, for tests and the panel to see and to set. */
export const simulatedHealthData = {
  profileOf,
  setProfile,
  recordsOf,
  putRecords,
  sessionsOf,
  putSession,
  privacySettingsOf,
  setPrivacySettings,
  deletionsOf,
  addDeletion,
  answerNextWith,
};
