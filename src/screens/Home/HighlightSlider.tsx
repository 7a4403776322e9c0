import { useIsSessionRead } from '#/api/refreshSession';
import { COLOR_PRIMARY, COLOR_WHITE } from '#/components/basics/colors';
import { Touchable } from '#/components/basics/Touchable';
import { Carousel, LoadingCarousel } from '#/components/lists/Carousel';
import { LoadingImage } from '#/components/media/LoadingImage';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import { serviceIds } from '#/records/services';
import { useAuth } from '#/state/session';

const RATIO = 1 / 3;

/** What a driver is reminded of: refuelling, which he proves here. */
export function HighlightSlider() {
  const { t } = useTexts();
  const appInfo = useAuth((session) => session.appInfo);
  const isRead = useIsSessionRead();
  if (!appInfo && !isRead) return <LoadingCarousel ratio={RATIO} />;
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
      onColor
    >
      {({ HighlightServiceTitle, ServiceName, EnglishName, HighlightServiceImageUrl, EnglishImageUrl }) => (
        <Touchable
          aria-label={t({ bn: ServiceName, en: EnglishName })}
          onPress={() => navigate('VerifiedFuelDriver', { serviceName: HighlightServiceTitle, id: serviceIds.refuel })}
          style={{ flex: 1, backgroundColor: COLOR_PRIMARY }}
        >
          <LoadingImage source={{ uri: t({ bn: HighlightServiceImageUrl, en: EnglishImageUrl }) }} resizeMode="cover" />
        </Touchable>
      )}
    </Carousel>
  );
}
