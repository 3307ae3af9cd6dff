/*
 * Holds the detail page's own texts and exports the function that looks them up by key.
 */
import { createLocalizationHelper } from '#ui/strings';

/**
 * Callers fill the names in braces, so renaming {duration} or {day} means changing the calls too.
 */
export const { getString } = createLocalizationHelper({
  default: {
    page_title: 'Program',
    start_button: 'Start program',
    start_sheet_text: 'It begins today and takes {duration}.',
    other_day_question: 'Did you do it on {day}?',
    withdrawn_text:
      'We no longer offer this program. While it runs, you can go on with it or cancel it.',
    withdrawn_ended_text: 'We no longer offer this program. Your results are still here.',
    program_changed_toast: 'This program has changed. Have a look, and start it again.',
    reminder_lost_toast: "Your program has started, but its reminder couldn't be set.",
  },
});
