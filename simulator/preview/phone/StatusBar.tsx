import { simulatedPhone } from '#simulator/phone';

import { formatPhoneTime } from '../formatPhoneTime';
import { simulatedApplication } from '../simulatedApplication';

export function StatusBar() {
  const isOnline = simulatedPhone.network.isOnline();

  const isLight = simulatedApplication.isOnScreen() && simulatedPhone.statusBar.isLight();

  return (
    <div className={isLight ? 'status-bar light' : 'status-bar'}>
      <time>{formatPhoneTime('h:mm')}</time>
      <svg viewBox="0 0 66 16" role="img" aria-label={isOnline ? 'Online' : 'Offline'}>
        <g opacity={isOnline ? 1 : 0.25}>
          <path d="M2 14v-1M5.5 14v-3M9 14V8.5M12.5 14V5.5M16 14V2.5" />
          <path d="M24 6a10.5 10.5 0 0 1 14 0M26.3 8.8a7 7 0 0 1 9.4 0M28.6 11.5a3.5 3.5 0 0 1 4.8 0M31 14h.01" />
        </g>
        {!isOnline && <path d="M25 2l12 12" />}
        <rect x="46" y="3" width="16" height="10" rx="2.5" />
        <path d="M50 6.5v3M54 6.5v3M58 6.5v3M64.8 7v2" />
      </svg>
    </div>
  );
}
