import { isIOS } from '#native';
import { buildSettings } from '#platform/utilities';

const webApplication = () => `https://${buildSettings.get('sayraWebHost')}/spa/index.html`;

/** Pages of the voice assistant. Getters, since they need settings of the build. */
export const SAYRA_DEEP_LINKS = {
  get SMART_ALARMS(): string {
    return isIOS()
      ? 'sayra://any#v2/reminders-alarms-timers/alarms?source=orvel-app'
      : `${webApplication()}#v2/reminders-alarms-timers/alarms-orvel-app?ref=`;
  },

  /** The routine for going to bed. */
  get ROUTINES(): string {
    const behaviorId = encodeURIComponent(buildSettings.get('sayraBedtimeRoutineId'));
    return `${webApplication()}#v2/behaviors/behaviorDetails?behaviorId=${behaviorId}&isAutoEnabled=false&utm_source=`;
  },
};
