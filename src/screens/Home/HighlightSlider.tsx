import { COLOR_PRIMARY, COLOR_WHITE } from '#/components/basics/colors';
import { Touchable } from '#/components/basics/Touchable';
import { Carousel } from '#/components/lists/Carousel';
import { LoadingImage } from '#/components/media/LoadingImage';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import { serviceIds } from '#/records/services';
import { useAuth } from '#/state/session';

/** What a driver is reminded of: refuelling, which he proves here. */
export function HighlightSlider() {
  const { t } = useTexts();
  const highlights = useAuth(({ appInfo }) => appInfo?.HighlghtedServices) ?? [];
  const slides = highlights.filter(({ HightlightServiceId }) => HightlightServiceId === serviceIds.refuel);
  if (!slides.length) return null;
  return (
    <Carousel
      slides={slides}
      keyOf={({ HighlightServiceImageUrl }) => HighlightServiceImageUrl}
      ratio={1 / 3}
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
