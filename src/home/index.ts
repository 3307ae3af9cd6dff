// For `app/` alone, whose tabs begin with these screens. Other rooms use the rooms of this corridor.
import { loadWhenShown } from '#core/manifest';

export const HomePage = loadWhenShown(() => import('./FeedScreen'));
export const DomainHubPage = loadWhenShown(() => import('./HubScreen'));
