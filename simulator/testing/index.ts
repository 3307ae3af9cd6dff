export { feedRequest, gatherCards } from './feedCards';
export { forgetPerson } from './forgetPerson';
export { resizeWindow } from './giveElementsASize';
export { hasSettled } from './hasSettled';
export { killAtEveryStep } from './killAtEveryStep';
export {
  killApplication,
  launch,
  restartApplication,
  runApplication,
  startApplication,
} from './launch';
export { letAnimationsTakeTime } from './letAnimationsTakeTime';
export { letTimePass } from './letTimePass';
export { openPage } from './openPage';
export { renderPages } from './renderPages';
export { roomsLoadedBy } from './roomsLoadedBy';
export { seeHome } from './seeHome';
export { startOnEmptyHome } from './startOnEmptyHome';
export { processorTimeOf, startProcessorTimer, untilFastEnough } from './untilFastEnough';
