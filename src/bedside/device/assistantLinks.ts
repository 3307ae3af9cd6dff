import { isIOS } from '#native';
import { buildSettings } from '#platform/utilities';

const webApplication = () => `https://${buildSettings.get('sayraWebHost')}/spa/index.html`;

/** Addresses of the voice assistant's pages. They are getters, because they need build settings. */
export const SAYRA_DEEP_LINKS = {
  get SMART_ALARMS(): string {
    return isIOS()
      ? 'sayra://any#v2/reminders-alarms-timers/alarms?source=orvel-app'
      : `${webApplication()}#v2/reminders-alarms-timers/alarms-orvel-app?ref=`;
  },

  /** The page of the bedtime routine. */
  get ROUTINES(): string {
    const behaviorId = encodeURIComponent(buildSettings.get('sayraBedtimeRoutineId'));
    return `${webApplication()}#v2/behaviors/behaviorDetails?behaviorId=${behaviorId}&isAutoEnabled=false&utm_source=`;
  },
};
