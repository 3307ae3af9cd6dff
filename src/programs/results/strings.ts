import { createLocalizationHelper } from '#ui/strings';

export const { getString } = createLocalizationHelper({
  default: {
    edit_answers: 'Change your answers',

    celebration_title: 'You did it!',
    celebration_text: {
      one: 'This is the first program whose goal you have reached.',
      other: "That's {count} programs whose goal you have reached.",
    },
    celebration_button: 'See what changed',

    metrics_title: 'What has changed',
    no_results: "Your devices haven't measured anything that shows the program's effect.",
    no_baseline: 'Nothing was measured before the program, so its own days are compared.',
    more_by: 'More by',
    less_by: 'Less by',

    understanding_link: 'How to read your results',
    understanding_text:
      '**Before and after.** Each figure is the mean of all days on which something was measured. We take as many days before the program as it has itself.\n\n**Without a time before it,** we compare the days that you did with the other ones.\n\n**Other things count, too.** A cold or a holiday may change more than a program does. Look for what lasts.',

    graph_title: '{metric}, day by day',
    graph_summary: '{metric}, day by day. Before: {before}. Program: {during}.',
  },
});
