/** How long a control stays busy after its toast has appeared. */
export const TOAST_DELAY_TIME_IN_MILLISECONDS = 1000;

/** How long making a menu takes at least, so that its page doesn't flicker. */
export const GENERATE_MEAL_PLAN_WAITING_TIME_IN_MILLISECONDS = 1500;
