import type { Phone } from '../Phone';

export function connectToDevice(): Phone {
  throw new Error('A browser is no phone: install the simulated one before the application loads.');
}
