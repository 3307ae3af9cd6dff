// The screens, for `#home` and its developer pages.
export { HomePage } from './feed/HomePage';
export { DomainHubPage } from './hub/DomainHubPage';

export { useRecordMetricsNavigationFocus } from './analytics/useRecordMetricsNavigationFocus';

// What the developer pages change of the dealt cards and tiles.
export { IsDeviceNewContext } from './dealer/IsDeviceNewContext';
export {
  CARD_DEALER_CACHE_KEY,
  CARD_FIRST_DEALT_CACHE_KEY,
  CARD_HISTORY_CACHE_KEY,
} from './dealer/dealerStorage';
export { forgetPinnedMetrics, SELECTED_PINNED_METRICS_CACHE_KEY } from './tiles/pinnedMetrics';

// Pieces that no page uses at present. The gallery shows them.
export { RivuzeAccessoryStatusBar } from './header/devices/RivuzeAccessoryStatusBar';
export { SunsetMessage } from './header/SunsetMessage';
