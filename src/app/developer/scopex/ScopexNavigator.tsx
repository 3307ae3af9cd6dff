/*
 * Registers the Scopex pages in a stack that starts at the index. Each page sits behind a dynamic
 * import of its own, and the parameters that it takes are typed under the same name.
 */
import { loadWhenShown } from '#core/manifest';
import { createWrapperPages } from '#core/navigation';
import type { DiagnosticEvent } from '#native';

import { Stack, stackOptions } from '../../navigators/Stack';

/**
 * Merges into the interface of the navigation module, so a page added to the screens below needs
 * its entry here too.
 */
declare module '#core/navigation' {
  interface PageParams {
    ScopexIndexPage: undefined;
    ScopexSleepEvents: undefined;
    ScopexActivityEvents: undefined;
    NDPDebugPage: undefined;
    NDPEventDetailPage: { event: DiagnosticEvent };
  }
}

const screens = createWrapperPages({
  ScopexIndexPage: { screen: loadWhenShown(() => import('./ScopexIndexPage')) },
  ScopexSleepEvents: { screen: loadWhenShown(() => import('./ScopexSleepEvents')) },
  ScopexActivityEvents: { screen: loadWhenShown(() => import('./ScopexActivityEvents')) },
  NDPDebugPage: { screen: loadWhenShown(() => import('./NDPDebugPage')) },
  NDPEventDetailPage: { screen: loadWhenShown(() => import('./NDPEventDetailPage')) },
});

/** Developers' pages about the data's way from the band to the cloud, in a stack of their own. */
export default function ScopexNavigator() {
  return (
    <Stack.Navigator initialRouteName="ScopexIndexPage" screenOptions={stackOptions}>
      {screens}
    </Stack.Navigator>
  );
}
