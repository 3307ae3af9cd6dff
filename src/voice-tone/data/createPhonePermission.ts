import { goToAppDetailsSettings, isAndroid, type PermissionResult } from '#native';
import {
  createLogger,
  describeError,
  isGrantedBy,
  readPermission,
  requestPermission,
} from '#platform/utilities';

const TAG = 'VbmPermissions';
const log = createLogger(TAG);

/**
 * Creates the functions for one of the phone's permissions. `remember` gets Android's answers,
 * which can't be read later.
 */
export function createPhonePermission(
  name: 'microphone' | 'calendar',
  remember: (answer: PermissionResult) => void,
) {
  return {
    /** Reads the permission without asking the person. Only iOS answers "never_ask_again". */
    async hasPermission(): Promise<PermissionResult> {
      try {
        const answer = await readPermission(name);
        if (isAndroid() && answer === 'granted') remember(answer);
        return answer;
      } catch (error) {
        log.error(`The phone didn't answer for "${name}": ${describeError(error)}`);
        // After this answer, the page offers the phone's settings.
        return 'never_ask_again';
      }
    },

    /** Asks for the permission, and answers whether it is granted. */
    promptForPermission: () =>
      isGrantedBy(async () => {
        const answer = await requestPermission(name);
        if (isAndroid()) remember(answer);
        return answer;
      }, TAG),

    /** Opens the phone's settings, where a refusal can be reversed. */
    async goToSettingsPage(): Promise<void> {
      goToAppDetailsSettings();
    },
  };
}
