import { use } from 'react';
import * as v from 'valibot';

import { navigateByName } from '#core/navigation';
import { NativeLinks } from '#native';
import { UserProfileDataContext } from '#platform/persons';
import { ONE_SECOND_MS, sleep } from '#platform/utilities';

import type { ValueMaker } from '../BehaviorPayload';

/** Creates an operation that works on the input and ignores its own arguments. */
function asCallback<Input>(
  schema: v.GenericSchema<unknown, Input>,
  work: (input: Input) => unknown,
): ValueMaker {
  return (input) => () => work(v.parse(schema, input));
}

function useUserProfileData() {
  return use(UserProfileDataContext);
}

function useProfileSex() {
  return useUserProfileData().userProfile.sex ?? '';
}

async function delayedPromise(shouldFail: unknown) {
  await sleep(ONE_SECOND_MS);
  if (shouldFail === true) throw new Error('The delayed promise failed, as it was told to.');
}

/** All the code that a payload can refer to. */
export const customCallbackBehaviorManifest = {
  TestPackageA: {
    returnsOne: () => 1,
    postfixOne: (input) => `${String(input)}1`,
  },
  RivuzeSettingsShell: {
    getProfileSex: useProfileSex,
    delayedPromise: asCallback(v.unknown(), delayedPromise),
    guardUndefinedString: (input) => input ?? '',
    fixInputOfCallbackToTrue: asCallback(v.function(), (set) => set(true)),
    fixInputOfCallbackToFalse: asCallback(v.function(), (set) => set(false)),
    openURL: asCallback(v.tuple([v.string()]), ([url]) => NativeLinks.openURL(url)),
  },
  RivuzeShellNavigation: {
    navigate: asCallback(v.tuple([v.string(), v.nullish(v.looseObject({}))]), ([page, params]) =>
      navigateByName(page, params ?? undefined),
    ),
  },
  RivuzeShellPlatform: { useUserProfileData },
} satisfies Record<string, Record<string, ValueMaker>>;
