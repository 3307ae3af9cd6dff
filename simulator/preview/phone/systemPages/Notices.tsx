import { simulatedPhone } from '#simulator/phone';

import { simulatedApplication } from '../../simulatedApplication';
import applicationIcon from '../applicationIcon.svg';

import './notices.css';

const BANNER_MS = 6000;

export function openNotice(id: string): void {
  simulatedPhone.notifications.tap(id);
  simulatedApplication.open();
}

/**
 * The phone's notices. The home screen shows all. Over the application, only a new one shows for a
 * moment.
 */
export function Notices() {
  const { clock, notifications } = simulatedPhone;
  const isBanner = simulatedApplication.isOnScreen();
  const shown = notifications.shown();
  const notices = isBanner
    ? shown.slice(0, 1).filter(({ dueTime }) => clock.now() - dueTime < BANNER_MS)
    : shown;
  if (notices.length === 0) return null;

  return (
    <ul className={isBanner ? 'notices banner' : 'notices'} aria-label="Notices">
      {notices.map(({ id, title, body }) => (
        <li key={id}>
          <button type="button" onClick={() => openNotice(id)}>
            <img src={applicationIcon} alt="" />
            <span>
              <strong>{title}</strong> {body}
            </span>
          </button>
          <button type="button" aria-label="Dismiss" onClick={() => notifications.dismiss(id)}>
            ×
          </button>
        </li>
      ))}
    </ul>
  );
}
