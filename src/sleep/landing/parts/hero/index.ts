export { SleepLandingHeroCard } from './SleepLandingHeroCard';
