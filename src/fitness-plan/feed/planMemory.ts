import * as v from 'valibot';

import { createPersonRecord } from '#platform/authentication';

/** Whether home had a place for the running plan's card at last. */
export const planMemory = createPersonRecord('fitnessPlanOnHome', v.boolean());
