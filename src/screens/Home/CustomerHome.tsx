import { Image, RefreshControl, ScrollView, StyleSheet, View } from 'react-native';
import { queries } from '#/api/queries';
import { COLOR_HOME, COLOR_PRIMARY } from '#/components/basics/colors';
import { imageRegistry } from '#/components/basics/images';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { usePull } from '#/components/lists/usePull';
import { BottomNavBar } from '#/components/page/BottomNavBar';
import { useTexts } from '#/i18n/texts';
import { useAuth } from '#/state/session';
import { DigitalGarageBanner } from './DigitalGarageBanner';
import { HomeHeader } from './HomeHeader';
import { MyVehiclesStrip } from './MyVehiclesStrip';
import { useHealthCheckPrompt } from './useHealthCheckPrompt';
import { WalletTotal } from './WalletTotal';

export function CustomerHome() {
  useHealthCheckPrompt();
  const pull = usePull(() => queries.refetchQueries({ type: 'active' }));
  return (
    <>
      <HomeHeader>
        <WalletTotal />
      </HomeHeader>
      <ScrollView
        refreshControl={<RefreshControl colors={[COLOR_PRIMARY]} {...pull} />}
        contentContainerStyle={{ gap: 2 * CONTENT_SPACING, paddingBottom: 2 * CONTENT_SPACING }}
      >
        <Welcome />
        <MyVehiclesStrip />
        <DigitalGarageBanner />
      </ScrollView>
      <BottomNavBar active="home" />
    </>
  );
}

function Welcome() {
  const { t } = useTexts();
  const name = useAuth(({ userInfo }) => userInfo?.Name);
  return (
    <View style={styles.welcome}>
      <Text role="heading" style={[sharedStyles.textHeading, sharedStyles.textWhite, sharedStyles.centeredText]}>
        {name
          ? t({ en: `Hello, ${name}`, bn: `স্বাগতম, ${name}` })
          : t({ en: 'Welcome to Torvana', bn: 'তোরভানায় স্বাগতম' })}
      </Text>
      <Image source={imageRegistry.home_screen.assistant} style={styles.picture} />
    </View>
  );
}

const styles = StyleSheet.create({
  welcome: {
    alignItems: 'center',
    gap: CONTENT_SPACING,
    padding: CONTENT_SPACING,
    backgroundColor: COLOR_HOME,
  },
  picture: { width: 264, height: 112 },
});
