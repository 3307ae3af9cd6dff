/*
 * Builds two switches that write to the store and then leave the menu. Their values come in from
 * the page, which reads them from the same store, so a dispatch comes back as the switch's new
 * value.
 */
import { debugNavigate, navigate } from '#core/navigation';
import { dispatch } from '#core/store';

import { verrinDomainActionCreators } from '../../../store';
import type { DebugToolSection } from '../HelperButtonsList';

const { setEnrollmentStatus, setHasHistoricalData } = verrinDomainActionCreators;

interface EnrollmentValues {
  isEnrolled: boolean;
  hasHistoricalData: boolean;
}

/**
 * Buttons for the enrollment status. They change what the screens know until the next start, but no
 * voice profile.
 */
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
          // The status changes before the feed opens, so the feed starts out with the new one.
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
          // This switch leads to the index of debug pages instead of the feed.
          dispatch(setHasHistoricalData(hasHistoricalData));
          debugNavigate('DebugPageIndex');
        },
      },
    ],
  };
}
