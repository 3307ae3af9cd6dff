import { debugNavigate, navigate } from '#core/navigation';
import { dispatch } from '#core/store';

import { verrinDomainActionCreators } from '../../../store';
import type { DebugToolSection } from '../HelperButtonsList';

const { setEnrollmentStatus, setHasHistoricalData } = verrinDomainActionCreators;

interface EnrollmentValues {
  isEnrolled: boolean;
  hasHistoricalData: boolean;
}

/** They change what the screens know until the next start. No voice profile comes or goes. */
export function createEnrollmentSection(values: EnrollmentValues): DebugToolSection {
  return {
    title: 'Enrollment Helpers',
    data: [
      {
        type: 'ToggleSwitch',
        testID: 'toggle-enrollment',
        name: 'Enrollment Status',
        value: values.isEnrolled,
        onValueChange(isEnrolled) {
          dispatch(setEnrollmentStatus(isEnrolled));
          navigate('Feed');
        },
      },
      {
        type: 'ToggleSwitch',
        testID: 'toggle-historical-data',
        name: 'Has Historical Data',
        value: values.hasHistoricalData,
        onValueChange(hasHistoricalData) {
          dispatch(setHasHistoricalData(hasHistoricalData));
          debugNavigate('DebugPageIndex');
        },
      },
    ],
  };
}
