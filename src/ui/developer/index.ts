// The developer pages of the kit. Only the application's manifest uses them, and loads this file
// when one is shown.
export { CalendarDebugPage } from './calendar/CalendarDebugPage';
export { MireoComponentsDebugPage } from './mireo/MireoComponentsDebugPage';
export { MireoLiteDebugPage } from './tokens/MireoLiteDebugPage';
