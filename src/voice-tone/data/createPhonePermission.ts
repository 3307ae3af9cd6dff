import {
  ANDROID_PERMISSIONS,
  goToAppDetailsSettings,
  isAndroid,
  NativePermissions,
  type IosPermissionStatus,
  type PermissionResult,
} from '#native';
import { createLogger, describeError } from '#platform/utilities';

const log = createLogger('VbmPermissions');

const ON_ANDROID = {
  microphone: ANDROID_PERMISSIONS.RECORD_AUDIO,
  calendar: ANDROID_PERMISSIONS.READ_CALENDAR,
};

/** One of the phone's permissions. `remember` gets Android's answers, which can't be read later. */
export function createPhonePermission(
  name: keyof typeof ON_ANDROID,
  remember: (answer: PermissionResult) => void,
) {
  const onAndroid = ON_ANDROID[name];

  /** A question that fails counts as refused: the page offers the phone's settings then. */
  async function ask<Answer>(question: () => Promise<Answer>, refusal: Answer): Promise<Answer> {
    try {
      return await question();
    } catch (error) {
      log.error(`The phone didn't answer for "${name}": ${describeError(error)}`);
      return refusal;
    }
  }

  return {
    /** Asks the person nothing. Only iOS tells "undetermined". */
    hasPermission: () =>
      ask<IosPermissionStatus>(async () => {
        if (!isAndroid()) return NativePermissions.hasPermission(name);
        if (!(await NativePermissions.check(onAndroid))) return 'denied';
        remember('granted');
        return 'authorized';
      }, 'denied'),

    /** Answers whether it is granted. */
    promptForPermission: () =>
      ask(async () => {
        if (!isAndroid()) return NativePermissions.promptForPermission(name);
        const answer = (await NativePermissions.requestMultiple([onAndroid]))[onAndroid];
        if (answer) remember(answer);
        return answer === 'granted';
      }, false),

    /** Opens the phone's settings, where a refusal is taken back. */
    async goToSettingsPage(): Promise<void> {
      goToAppDetailsSettings();
    },
  };
}
