import * as v from 'valibot';

import { createPersonRecord } from '#platform/authentication';

/** Whether home had a place for the plan's card when it was last shown. */
export const planMemory = createPersonRecord('fitnessPlanOnHome', v.boolean());
