/*
 * Starts an app with one screen and one line of text, inside the same kind of providers that a
 * full app would have, so that its start-up time shows the cost of the libraries alone.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { registerRootComponent } from 'expo';
import { Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';

/**
 * The state stays empty and no saga is run, but the store and its middleware are still set up.
 */
const store = createStore(() => ({}), applyMiddleware(createSagaMiddleware()));
const Stack = createNativeStackNavigator();
const Screen = () => <Text>Morvani</Text>;

/** The baseline for start-up time: only the libraries that any app on this stack loads. */
registerRootComponent(() => (
  <Provider store={store}>
    <SafeAreaProvider>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="Screen" component={Screen} />
        </Stack.Navigator>
      </NavigationContainer>
    </SafeAreaProvider>
  </Provider>
));
