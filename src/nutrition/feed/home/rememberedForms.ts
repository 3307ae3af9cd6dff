import { FeedCard, FeedCarousel } from '../widgets/cardData';
import { getPreferencesBasis as getBasis } from '../widgets/customMetadata';

export const carouselForm = { data: FeedCarousel, getBasis };
export const newsForm = { data: FeedCard, getBasis };
