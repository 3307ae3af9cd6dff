import { StatusBar } from 'react-native';

import { useIsPageFocused } from '#core/navigation';

/** Makes the status bar's texts white while a dark page is in front. */
export const LightStatusBar = () => useIsPageFocused() && <StatusBar barStyle="light-content" />;
