import type { SafeAreaModule } from '#native';

import { simulateModule } from '../bridge/simulateModule';

/**
 * The safe area of a phone with a notch. The preview draws one without, too: see its `frame.css`.
 */
const INSETS = { top: 47, right: 0, bottom: 34, left: 0 };

simulateModule<SafeAreaModule>('SafeArea', { getInsets: async () => INSETS });

export const safeArea = { insets: () => INSETS };
