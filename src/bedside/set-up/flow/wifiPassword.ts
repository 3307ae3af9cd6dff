import { BehaviorSubject } from 'rxjs';

import { useBehaviorSubject } from '#platform/utilities';

/**
 * The password as the person has typed it. It's kept only here, and not in the store or in page
 * parameters.
 */
export const wifiPassword = new BehaviorSubject('');

export const useWifiPassword = () => useBehaviorSubject(wifiPassword);
