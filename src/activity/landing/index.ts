// The pages of this room are opened by name, through activity's manifest.
export { ActivitySessionsCarousel } from './carousel/ActivitySessionsCarousel';
