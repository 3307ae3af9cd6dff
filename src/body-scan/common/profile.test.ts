import { beforeEach, expect, test } from 'vitest';

import { Sex } from '#platform/health-data';
import { userProfileContextValueBehaviorSubject } from '#platform/persons';
import { simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { getKnownProfile, getRivuzeProfile } from './profile';

beforeEach(() => simulatedPhone.reset({ signedIn: true }));

// This test comes first, while no answer of the service is kept.
test('without a network the last known profile counts, which a start is still reading', async () => {
  const subject = userProfileContextValueBehaviorSubject;
  const empty = subject.getValue();
  subject.next({ ...empty, isLoading: true });
  simulatedPhone.network.goOffline();
  const known = getKnownProfile();
  await new Promise((resolve) => setTimeout(resolve, 100));
  subject.next({ ...empty, userProfile: { sex: Sex.Male } });
  expect(await known).toMatchObject({ gender: 'Male' });
  subject.next(empty);
});

test('a profile tells the age in completed years, and when the weight was measured', async () => {
  simulatedHealthData.setProfile('person-maya', {
    sex: 'Female',
    birthYear: 1990,
    birthMonth: 6,
    birthDay: 14,
    ethnicity: 'Hispanic',
  });
  const profile = await getRivuzeProfile();
  expect(profile).toMatchObject({ ageInYears: 34, gender: 'Female', ethnicity: 'Hispanic' });
  expect(profile.weightKilograms).toBeGreaterThan(40);
  expect(profile.weightLastUpdated?.isValid).toBe(true);

  // It's still the 13th in London, but the birthday has begun where the person is.
  simulatedPhone.clock.set('2025-06-14T00:30');
  expect((await getRivuzeProfile()).ageInYears).toBe(35);
});

test.each([undefined, { birthYear: 1990 }, { birthYear: 2031, birthMonth: 1, birthDay: 1 }])(
  'a birth date that says nothing gives no age: %o',
  async (profile) => {
    simulatedHealthData.setProfile('person-maya', profile);
    expect((await getRivuzeProfile()).ageInYears).toBeUndefined();
  },
);
