/*
 * Holds the default texts of the calendar and the time window picker. Many keys are put together
 * at run time from a prefix and a duration unit, as in `last_${unit}`, so a search for `last_week`
 * finds no caller. `last_` is relative to now, `previous_` to the window shown.
 */
import { createLocalizationHelper } from '#ui/strings';

export const { getString } = createLocalizationHelper({
  default: {
    this_day: 'Today',
    this_week: 'This week',
    this_month: 'This month',
    this_year: 'This year',
    last_day: 'Yesterday',
    last_week: 'Last week',
    last_month: 'Last month',
    last_year: 'Last year',
    coming_day: 'Tomorrow',
    coming_week: 'Next week',
    coming_month: 'Next month',
    coming_year: 'Next year',

    previous_day: 'Previous day',
    previous_week: 'Previous week',
    previous_month: 'Previous month',
    previous_year: 'Previous year',
    next_day: 'Next day',
    next_week: 'Next week',
    next_month: 'Next month',
    next_year: 'Next year',

    calendar: 'Calendar',
    open_calendar: 'Open calendar',
    close_calendar: 'Close calendar',
    day_is_marked: 'has data',
    day_is_selected: 'selected',
    month_failed: "Couldn't load. Try again",
    month_failed_spoken: "Couldn't load {month}. Try again",
  },
});
