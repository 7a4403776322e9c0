import { SafeAreaProviderCompat } from '@react-navigation/elements';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { QueryClientProvider } from '@tanstack/react-query';
import { registerRootComponent } from 'expo';
import { Suspense, use } from 'react';
import { ScrollView } from 'react-native';
import { queries } from '#/api/queries';
import { CONTENT_SPACING, FontName, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { ToastBanner } from '#/components/page/ToastBanner';
import { navigationRef, useParams } from '#/navigation';
import { restoreLanguage } from '#/state/language';
import { restoreSession } from '#/state/session';
import { controls } from './controls';
import { PaintWizard } from './PaintWizard';

const ready = Promise.all([restoreLanguage(), restoreSession()]);
const Stack = createNativeStackNavigator();

/** In place of the order form: what it is opened with. */
const Order = () => <Text role="status">{JSON.stringify(useParams('Order_A_Service_Screen_Old'))}</Text>;

/** Shows the shared control or form that the address names, such as "/Rating", with all that the app has around it. */
function Kit() {
  use(ready);
  return (
    <QueryClientProvider client={queries}>
      <SafeAreaProviderCompat>
        <NavigationContainer ref={navigationRef} linking={{ prefixes: [] }}>
          <Stack.Navigator
            screenOptions={{
              headerShown: false,
              headerTitleStyle: { fontFamily: FontName },
              contentStyle: sharedStyles.bgWhite,
            }}
          >
            {Object.entries(controls).map(([name, control]) => (
              <Stack.Screen key={name} name={name}>
                {() => (
                  <ScrollView contentContainerStyle={{ padding: CONTENT_SPACING, gap: CONTENT_SPACING }}>
                    {control}
                  </ScrollView>
                )}
              </Stack.Screen>
            ))}
            <Stack.Screen name="PaintWizard" component={PaintWizard} options={{ headerShown: true }} />
            <Stack.Screen name="Order_A_Service_Screen_Old" component={Order} />
          </Stack.Navigator>
        </NavigationContainer>
        <ToastBanner />
      </SafeAreaProviderCompat>
    </QueryClientProvider>
  );
}

registerRootComponent(() => (
  <Suspense>
    <Kit />
  </Suspense>
));
