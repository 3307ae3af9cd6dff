import * as v from 'valibot';

import type { RivuzeProfile } from '../../common';
import type { TakeScanReminderProps } from './reminder/fetchTakeScanReminderProps';

export const REMINDER_KEY = 'pct://body/scanReminder';
export const CONGRATULATIONS_KEY = 'pct://body/firstScanCongratulations';
export const NEW_USER_KEY = 'pct://body/ftueCard';
export const NEW_METRICS_KEY = 'pct://body/newMetrics';
export const ACCURACY_KEY = 'pct://body/accuracyCard';
export const EDUCATION_KEY = 'pct://body/educationCard';

/** The education cards, in the order in which they take turns. */
export const EDUCATION_CARDS = ['Accuracy', 'Privacy', 'Importance', 'BMI'] as const;
export type EducationCardType = (typeof EDUCATION_CARDS)[number];

/** A card that explains scans, with the same words for everybody. */
export const Lesson = v.variant('type', [
  v.object({ type: v.literal('accuracy') }),
  v.object({ type: v.literal('education'), cardType: v.picklist(EDUCATION_CARDS) }),
]);

export const LAUNCH_CARDS = ['BFRanges', 'WHR', 'BMI'] as const;
export type LaunchCardType = (typeof LAUNCH_CARDS)[number];

export type BodyHomeFeedCardData =
  | { type: 'reminder'; reminder: TakeScanReminderProps }
  | { type: 'congratulations' }
  | { type: 'new-user'; profile?: RivuzeProfile }
  | { type: 'launch'; cardType: LaunchCardType }
  | v.InferOutput<typeof Lesson>;
