import { SafeAreaProvider } from 'react-native-safe-area-context';

import { RivuzeStoreProvider } from '#core/store';

import { FirstPage } from './first-page/FirstPage';

export function App() {
  return (
    <RivuzeStoreProvider>
      <SafeAreaProvider>
        <FirstPage />
      </SafeAreaProvider>
    </RivuzeStoreProvider>
  );
}
