/** The listener's name in logs, in metrics and for a reload. */
export const LISTENER_NAME = 'Nutrition';

export const CAROUSEL_KEY = 'pct://nutrition/feedCarousel';
export const WHATS_NEW_KEY = 'pct://nutrition/whatsNew';
export const INGRESS_KEY = 'pct://nutrition/hubIngress';
export const HUB_CARD_KEY = 'pct://nutrition/hubCard';
