import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { QueryClientProvider } from '@tanstack/react-query';
import { registerRootComponent } from 'expo';
import { Suspense, use } from 'react';
import { ScrollView } from 'react-native';
import { PaperProvider } from 'react-native-paper';
import { queries } from '#/api/queries';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { ToastBanner } from '#/components/page/ToastBanner';
import { appTheme } from '#/core/theme';
import { navigationRef } from '#/navigation';
import { restoreLanguage } from '#/state/language';
import { restoreSession } from '#/state/session';
import { controls } from './controls';

const ready = Promise.all([restoreLanguage(), restoreSession()]);
const Stack = createNativeStackNavigator();

/** Shows the shared control that the address names, such as "/StarRating", with all that the app has around it. */
function Kit() {
  use(ready);
  return (
    <QueryClientProvider client={queries}>
      <PaperProvider theme={appTheme}>
        <NavigationContainer ref={navigationRef} linking={{ prefixes: [] }}>
          <Stack.Navigator screenOptions={{ headerShown: false, contentStyle: sharedStyles.bgWhite }}>
            {Object.entries(controls).map(([name, control]) => (
              <Stack.Screen key={name} name={name}>
                {() => (
                  <ScrollView contentContainerStyle={{ padding: CONTENT_SPACING, gap: CONTENT_SPACING }}>
                    {control}
                  </ScrollView>
                )}
              </Stack.Screen>
            ))}
          </Stack.Navigator>
        </NavigationContainer>
        <ToastBanner />
      </PaperProvider>
    </QueryClientProvider>
  );
}

registerRootComponent(() => (
  <Suspense>
    <Kit />
  </Suspense>
));
