export { createMachine, type Timer } from './createMachine';
export {
  applyChange,
  createWords,
  findChange,
  NOTHING,
  type Change,
  type EventOf,
  type Rules,
} from './table';
