import { BehaviorSubject } from 'rxjs';

import { useBehaviorSubject } from '#platform/utilities';

/** As the person has typed it. Here alone, so that neither store nor page parameters keep it. */
export const wifiPassword = new BehaviorSubject('');

export const useWifiPassword = () => useBehaviorSubject(wifiPassword);
