import { setSummaryTrouble, summaryTroubleOf, summaryTroubles } from './activity/troubles';
import { addBodyScans, bodyScansOf } from './bodyScans';
import { addCameraWorkouts } from './cameraWorkouts';
import { answerNextWith } from './cannedAnswers';
import { hideHistory, showHistory } from './history';
import { putRecords, recordsOf } from './recordStore';
import { refuseWhere } from './refusals';
import { changeSession, deleteSession, putSession, sessionsOf } from './sessionStore';
import { sessionWritesOf } from './sessionWrites';
import { setSleepComputing, sleepComputing } from './sleep/computing';
import { listNights, sendNight } from './sleep/nights';
import { setSleepTrouble, sleepTroubleOf, sleepTroubles } from './sleep/troubles';
import { setWeeklyGoal, weeklyGoalOf } from './slices/activityGoal';
import { addDeletion, deletionsOf, setDeletionDelay } from './slices/dataDeletion';
import { privacySettingsOf, setPrivacySettings } from './slices/privacySettings';
import { profileOf, setProfile } from './slices/profile';
import { addToneDay } from './tone/addToneDay';
import { putToneSession, toneSessionsOf } from './tone/toneStore';

/** The health data service's records of each person, for tests and the panel to read and to set. */
export const simulatedHealthData = {
  profileOf,
  setProfile,
  recordsOf,
  putRecords,
  sessionsOf,
  putSession,
  changeSession,
  deleteSession,
  sessionWritesOf,
  addCameraWorkouts,
  bodyScansOf,
  addBodyScans,
  hideHistory,
  showHistory,
  weeklyGoalOf,
  setWeeklyGoal,
  summaryTroubles,
  summaryTroubleOf,
  setSummaryTrouble,
  sleepComputing,
  setSleepComputing,
  listNights,
  sendNight,
  sleepTroubles,
  sleepTroubleOf,
  setSleepTrouble,
  toneSessionsOf,
  putToneSession,
  addToneDay,
  privacySettingsOf,
  setPrivacySettings,
  deletionsOf,
  addDeletion,
  setDeletionDelay,
  answerNextWith,
  refuseWhere,
};
