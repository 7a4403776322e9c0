import NetInfo from '@react-native-community/netinfo';
import { Platform } from 'react-native';

// Whether the device is connected is enough; asking a server for it all day long would cost data.
NetInfo.configure({ reachabilityShouldRun: () => false });

/** Says now and at every change whether the device is connected; as long as it isn't known, it counts as connected. */
export const watchNetwork = (onChange: (connected: boolean) => void) =>
  NetInfo.addEventListener(({ type, isConnected }) =>
    // Android calls a network that it doesn't know none.
    onChange(isConnected !== false || (Platform.OS === 'android' && type === 'unknown')),
  );
