import * as v from 'valibot';

import { createPersonRecord } from '#platform/authentication';

/** Whether home was last told of a running plan. */
export const planMemory = createPersonRecord('fitnessPlanOnHome', v.boolean());
