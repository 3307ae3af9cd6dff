import { StatusBar } from 'react-native';

import { useIsPageFocused } from '#core/navigation';

/** For a dark page: its time and signs are white while it's in front. */
export const LightStatusBar = () => useIsPageFocused() && <StatusBar barStyle="light-content" />;
