// Whole pages, for the application's manifest alone, which loads this face when one is shown.
export { CalendarDebugPage } from './calendar/CalendarDebugPage';
export { MireoComponentsDebugPage } from './mireo/MireoComponentsDebugPage';
export { MireoLiteDebugPage } from './tokens/MireoLiteDebugPage';
