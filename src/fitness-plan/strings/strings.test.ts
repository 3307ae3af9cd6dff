import { expect, test } from 'vitest';

import { goalTexts } from './tables/goals';
import { hubTexts } from './tables/hub';
import { intakeTexts } from './tables/intake';
import { notificationTexts } from './tables/notifications';
import { progressTexts } from './tables/progress';
import { questionnaireTexts } from './tables/questionnaires';
import { resultsTexts } from './tables/results';
import { upNextTexts } from './tables/upNext';

const entries = [
  goalTexts,
  hubTexts,
  intakeTexts,
  notificationTexts,
  progressTexts,
  questionnaireTexts,
  resultsTexts,
  upNextTexts,
].flatMap((table): [string, string | { one: string; other: string }][] => Object.entries(table));

/** What the callers give. The first row that fits a key holds. */
const GIVEN: [keys: RegExp, names: string[]][] = [
  [/^intake_summary_title/, ['name', 'goal', 'plan length']],
  [/^intake_summary_description/, ['goal', 'plan length']],
  [/^intake_summary_(first|second|third)_label/, ['plan length', 'session length']],
  [/^intake_summary_fourth_label/, ['R_MIN', 'R_MAX']],
  [/^intake_summary_about_x_plus/, ['durationFrom']],
  [/^intake_summary_about_x_to_y/, ['durationFrom', 'durationTo']],
  [/^intake_summary_duration_info_sheet_text/, ['plan length in weeks']],
  [/^intensity_picker_(card_workout_count|header_plan_length)/, ['count']],
  [/^intensity_picker_card_.*_prediction/, ['from', 'to']],
  [/^metric_details_lose_fat_info$/, ['percent_range']],
  [/^mini_results_subheader/, ['weekNum', 'monthAndDay']],
  [/^progress_widget_.*_target/, ['min', 'max']],
  [/^progress_chart_accessibility_label$/, ['metric', 'first', 'last']],
  [/^progress_target_bottom_sheet_content/, ['planLength']],
  [/^workout_x/, ['INDEX']],
  [/^up_next_completed/, ['DATE']],
  [/^swap_bottom_sheet_subheader/, ['WORKOUTS_NUMBER']],
  [/^take_movement_assessment_tip$/, ['NAME', 'WEEKS']],
  [/^take_body_scan_tip_text_ftue|^take_movement_assessment_tip_first/, ['NAME']],
  [/^weekly_preview_(alpha_)?tip_text/, ['NAME']],
  [/^weekly_preview_button_text|^week_n/, ['WEEK_NUM']],
  [/^weekly_preview_week_/, ['WEEK_NUM', 'WORKOUT_COUNT', 'VERB_GOAL', 'WORKOUT_DURATION']],
  [/^x_plus_mins/, ['FROM']],
  [/^x_to_y_mins/, ['FROM', 'TO']],
  [/^subHeader/, ['planLength', 'planUnit', 'outcomeGoal']],
  [/^step_x_of_y/, ['questionIndex', 'totalQuestions']],
  [/^notification_final_progress_movement_assessment_reminder_header$/, ['name']],
  [/^notification_last_workout_of_week_1_header/, ['adherenceCount', 'goalsCount']],
  [/^notification_last_workout_of_week_1_message/, ['userName']],
  [/^notification_last_workout_of_week_[34]_message/, ['adherenceCount', 'goalsCount']],
];

test('no table replaces a text of another', () => {
  const keys = entries.map(([key]) => key);
  expect(keys.filter((key, index) => keys.indexOf(key) !== index)).toEqual([]);
});

test('a text asks only for what its callers give', () => {
  const unanswered = entries.flatMap(([key, text]) => {
    const given = GIVEN.find(([keys]) => keys.test(key))?.[1] ?? [];
    const forms = typeof text === 'string' ? text : text.one + text.other;
    return [...forms.matchAll(/\{(.*?)\}/g)]
      .map(([, name = '']) => name)
      .filter((name) => !given.includes(name))
      .map((name) => `${key}: ${name}`);
  });
  expect(unanswered).toEqual([]);
});
