export { SayraFTUECard } from './SayraFTUECard';
