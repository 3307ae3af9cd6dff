import { dispatch } from '#core/store';

import { verrinDomainActionCreators } from '../../store';
import { createPhonePermission } from '../createPhonePermission';

/** The permission to read the phone's calendars. */
export const calendarPermission = createPhonePermission('calendar', (answer) =>
  dispatch(verrinDomainActionCreators.setCalendarPermission(answer)),
);
