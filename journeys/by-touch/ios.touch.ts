import { test } from 'vitest';

import { goToHome } from './goToHome.mts';

// One file for each system: a process holds one phone.
test('A new account gets home by touch on iOS', () => goToHome('ios'));
