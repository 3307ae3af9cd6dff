import type { SafeAreaModule } from '#native';

import { simulateModule } from '../bridge/simulateModule';

/** The status bar and the home bar that the preview draws (see its `frame.css`). */
const INSETS = { top: 47, right: 0, bottom: 34, left: 0 };

simulateModule<SafeAreaModule>('SafeArea', { getInsets: async () => INSETS });

export const safeArea = { insets: () => INSETS };
