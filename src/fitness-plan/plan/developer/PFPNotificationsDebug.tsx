import { RivuzeDeveloperPage } from '#ui/pages';

import { NotificationButtons } from './NotificationButtons';

export default function PFPNotificationsDebug() {
  return (
    <RivuzeDeveloperPage title="Fitness plan: reminders">
      <NotificationButtons />
    </RivuzeDeveloperPage>
  );
}
