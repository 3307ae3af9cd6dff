// The sections are loaded together. Otherwise the highlight, with its chart, would come last and
// push the others down.

export { ContributingFactor } from './ContributingFactor';
export { DataInsufficient } from './DataInsufficient';
export { GoodJobWidget } from './GoodJobWidget';
export { Highlight } from './Highlight';
export { InsightsWeeklyReportFooter } from './InsightsWeeklyReportFooter';
export { KeepAnEyeOut } from './KeepAnEyeOut';
