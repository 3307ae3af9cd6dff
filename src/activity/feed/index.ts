export { forgetCelebrations } from './home/forgetCelebrations';
