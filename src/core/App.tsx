import { QueryClientProvider } from '@tanstack/react-query';
import { StatusBar } from 'expo-status-bar';
import { use } from 'react';
import { View } from 'react-native';
import { PaperProvider } from 'react-native-paper';
import { queries, restoreQueries } from '#/api/queries';
import { sharedStyles } from '#/components/styles';
import { startTexts } from '#/i18n/texts';
import { restoreCustomer } from '#/state/customer';
import { restoreSession } from '#/state/session';
import { BackgroundLocationTracker } from './BackgroundLocationTracker';
import { RootNavigator } from './RootNavigator';
import { appTheme } from './theme';
import { ToastBanner } from './ToastBanner';

/** What the first screen needs, all of it on the device: no request holds it up. */
const ready = Promise.all([startTexts(), restoreSession().then(restoreCustomer), restoreQueries()]);

export default function App() {
  use(ready);
  return (
    <QueryClientProvider client={queries}>
      <PaperProvider theme={appTheme}>
        <StatusBar style="light" />
        <View style={sharedStyles.flex}>
          <RootNavigator />
        </View>
        <ToastBanner />
        <BackgroundLocationTracker />
      </PaperProvider>
    </QueryClientProvider>
  );
}
