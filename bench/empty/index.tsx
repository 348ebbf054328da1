/*
 * Shows one heading through React Navigation, a safe area and a MobX observer, which gives the
 * start of the real app something to be measured against.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { registerRootComponent } from 'expo';
import { observable } from 'mobx';
import { observer } from 'mobx-react-lite';
import { Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

const Stack = createNativeStackNavigator();
const store = observable({ title: 'Empty' });

/**
 * The heading role is what `firstPainted` looks for; without it the measurement would not end.
 */
const Screen = observer(() => <Text role="heading">{store.title}</Text>);

/** An app of one empty screen, built with the same tools as the app. */
registerRootComponent(() => (
  <SafeAreaProvider>
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="empty" component={Screen} />
      </Stack.Navigator>
    </NavigationContainer>
  </SafeAreaProvider>
));
