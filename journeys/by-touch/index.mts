export { afternoon } from './afternoon.mts';
export { goToHome } from './goToHome.mts';
export { monday } from './monday.mts';
export { pocket } from './pocket.mts';
