import type { Visit } from '../support/visitPreview.mts';

export const press = ({ app }: Visit, name: string | RegExp) =>
  app.getByRole('button', { name, exact: true }).last().click();

/** Opens the workout form with the activity page's header. */
export const openWorkoutForm = (visit: Visit) => press(visit, 'Add workout');

export const saveWorkout = ({ app }: Visit) => app.getByTestId('new_activity_add_button').click();

export async function chooseWorkoutType({ app }: Visit, name: string): Promise<void> {
  await app.getByTestId('activity_type').click();
  await app.getByRole('radio', { name, exact: true }).click();
}

/** Enters a start on the 24-hour clock, such as "09:30". */
export async function enterWorkoutStart(visit: Visit, time: string): Promise<void> {
  await visit.app.getByTestId('activity_time').click();
  await visit.app.getByLabel('Time', { exact: true }).fill(time);
  await press(visit, 'OK');
}

/** Opens the page of the weekly goal, from any of home's tabs. */
export async function openGoalPage({ app }: Visit): Promise<void> {
  await app.getByRole('tab', { name: 'Settings' }).click();
  await app.getByRole('button', { name: /^Activity goal/ }).click();
}

/** Changes the weekly goal on its page. Without points, it resets the goal. */
export async function changeWeeklyGoal(visit: Visit, points?: number): Promise<void> {
  await press(visit, /^Weekly goal, \d+ points/);
  if (points) await visit.app.getByTestId('PickerComponent').selectOption(String(points));
  await press(visit, points ? 'Save' : 'Reset');
}
