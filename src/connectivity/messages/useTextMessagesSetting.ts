import { useEffect, useState } from 'react';

import {
  initializeTextMessagesSettingHandler,
  type TextMessagesSetting,
} from '#connectivity/settings';

/** The paired band's setting for text messages. Undefined until it's known. */
export function useTextMessagesSetting(): TextMessagesSetting | undefined {
  const [setting, setSetting] = useState<TextMessagesSetting>();

  useEffect(() => {
    const following = initializeTextMessagesSettingHandler(setSetting);
    return () => void following.then((stop) => stop());
  }, []);

  return setting;
}
