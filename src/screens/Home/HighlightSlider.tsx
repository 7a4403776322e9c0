/*
 * Shows the refuelling slides that the session's app info brings along, and nothing if there are
 * none. The role decides where a press leads: a driver goes to his own fuel screen, anyone else to
 * the scanner.
 */
import { StyleSheet } from 'react-native';
import { useIsSessionRead } from '#/api/refreshSession';
import { COLOR_PRIMARY, COLOR_WHITE } from '#/components/basics/colors';
import { Touchable } from '#/components/basics/Touchable';
import { Carousel, LoadingCarousel } from '#/components/lists/Carousel';
import { LoadingImage } from '#/components/media/LoadingImage';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import { isDriver } from '#/records/roles';
import { serviceIds } from '#/records/services';
import { useAuth, useUserIs } from '#/state/session';

/**
 * Shared by the placeholder and the carousel, so the page doesn't jump when the slides arrive.
 */
const RATIO = 1 / 3;

/** Refuelling, which a driver proves here, and a station's attendant records. */
export function HighlightSlider() {
  const { t } = useTexts();
  const appInfo = useAuth((session) => session.appInfo);
  const drives = useUserIs(isDriver);
  const isRead = useIsSessionRead();
  // App info already at hand is shown at once, even before the session has been read again. Once
  // that read is over and there is still none, the list below is empty and the slider disappears
  // instead of loading on.
  if (!appInfo && !isRead) return <LoadingCarousel ratio={RATIO} />;
  // Other highlighted services are left out, because both ways out of a slide are about
  // refuelling.
  const slides = (appInfo?.HighlghtedServices ?? []).filter(
    ({ HightlightServiceId }) => HightlightServiceId === serviceIds.refuel,
  );
  if (!slides.length) return null;
  return (
    <Carousel
      slides={slides}
      keyOf={({ HighlightServiceImageUrl }) => HighlightServiceImageUrl}
      ratio={RATIO}
      arrow={COLOR_WHITE}
      hasWayBack
      onColor
    >
      {({ HighlightServiceTitle, ServiceName, EnglishName, HighlightServiceImageUrl, EnglishImageUrl }) => (
        <Touchable
          aria-label={t({ bn: ServiceName, en: EnglishName })}
          onPress={() =>
            drives
              ? navigate('VerifiedFuelDriver', { serviceName: HighlightServiceTitle, id: serviceIds.refuel })
              : navigate('VezizIdidScanner')
          }
          style={{ flex: 1, backgroundColor: COLOR_PRIMARY }}
        >
          <LoadingImage
            source={{ uri: t({ bn: HighlightServiceImageUrl, en: EnglishImageUrl }) }}
            resizeMode="cover"
            style={StyleSheet.absoluteFill}
          />
        </Touchable>
      )}
    </Carousel>
  );
}
