import { useEffect, useState } from 'react';

import { setSkipOobeStatus } from '#connectivity/onboarding-status';
import { rivuzeLifecycleManager } from '#core/lifecycle';
import { navigateTopLevel } from '#core/navigation';
import { Persons } from '#platform/persons';
import { toError } from '#platform/utilities';

async function skipOnboarding(): Promise<void> {
  if (rivuzeLifecycleManager.getCurrentState() !== 'oobeStart') {
    rivuzeLifecycleManager.notifyOobeStart();
  }
  if (!(await Persons.getCurrentPersonId())) {
    const [first] = await Persons.getRegisteredPersons();
    await Persons.setCurrentPersonId((first ?? (await Persons.createPerson('Guest'))).id);
  }
  await setSkipOobeStatus(true);
}

/** Until onboarding is built: it makes the account's first person current, and ends at once. */
export default function OnboardingStandIn() {
  const [failure, setFailure] = useState<Error>();

  useEffect(() => {
    let isShown = true;
    skipOnboarding().then(
      () => isShown && navigateTopLevel('TopLevelHomeTabBarFeed'),
      (error: unknown) => setFailure(toError(error)),
    );
    return () => {
      isShown = false;
    };
  }, []);

  // The page's frame shows it, and offers to try again.
  if (failure) throw failure;
  return null;
}
