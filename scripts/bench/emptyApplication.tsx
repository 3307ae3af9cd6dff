// Stands in for `#app`: a store, a navigator and one button, on the libraries that every start
// needs. A library that only some domain needs doesn't belong here, or its cost would be hidden.
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { Record } from 'immutable';
import { Pressable, Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import { thunk } from 'redux-thunk';

import { FIRST_SCREEN_BUTTON } from './firstScreen.mts';

const emptyState = Record({})();
const store = createStore(() => emptyState, applyMiddleware(thunk));
const Stack = createNativeStackNavigator();

function EmptyPage() {
  return (
    <Pressable role="button">
      <Text>{FIRST_SCREEN_BUTTON}</Text>
    </Pressable>
  );
}

export function initializeApp(): void {
  store.dispatch({ type: 'START' });
}

export function App() {
  return (
    <Provider store={store}>
      <SafeAreaProvider>
        <NavigationContainer>
          <Stack.Navigator screenOptions={{ headerShown: false }}>
            <Stack.Screen name="Empty" component={EmptyPage} />
          </Stack.Navigator>
        </NavigationContainer>
      </SafeAreaProvider>
    </Provider>
  );
}
