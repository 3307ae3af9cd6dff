import { test } from 'vitest';

import { goToHome } from './goToHome.mts';
import { liveMonday } from './monday.mts';

// One file for each system: a process holds one phone.
test('A new account gets home by touch on iOS', () => goToHome('ios'));
test('Monday: somebody new sets up the band and a plan by touch on iOS', () => liveMonday('ios'));
