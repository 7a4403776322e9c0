import { useMutation } from '@tanstack/react-query';
import { useRef } from 'react';
import type { ImageSourcePropType } from 'react-native';
import { usePosition } from '#/api/garages';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import type { Area } from '#/components/choices/AreaPicker';
import { IntroSlides, type IntroSlide } from '#/components/page/IntroSlides';
import { StepForm, type FormStep } from '#/components/wizard/StepForm';
import { useAreaStep } from '#/components/wizard/useAreaStep';
import type { Place } from '#/device/map';
import { useTexts } from '#/i18n/texts';
import { navigate, openOver, reset, useScreen, type Destination } from '#/navigation';
import { useForm } from '#/state/form';
import { showToast } from '#/state/toast';
import { useMatchNews } from '../match/useMatchNews';

/** In milliseconds: whoever comes back to the form after that may be elsewhere. */
const POSITION_COUNTS = 10 * 60_000;

interface Props {
  /** The service is switched on. */
  isActive?: boolean;
  picture: ImageSourcePropType;
  slides: IntroSlide[];
  /** What is asked besides the area. */
  steps: Record<string, FormStep>;
  /** The rest is known already: only the area is asked for, at first. */
  isKnown?: boolean;
  search: (at: Place) => Promise<unknown>;
  /** Where the search goes on. */
  leadsTo: 'DriverSearching' | 'VehicleSearching' | 'TechnicianFound';
}

/** Looks for something that others share: what it is, when, and around where. */
export function SearchWizard({ isActive, picture, slides, steps, isKnown, search, leadsTo }: Props) {
  const { t } = useTexts();
  const screen = useScreen();
  const { answers, answer } = useForm<{ area: Area | null }>({ area: null });
  const { Latitude: latitude, Longitude: longitude } = answers.area ?? {};
  const position = usePosition(!!isActive);
  const area = useAreaStep(answers.area, (area) => answer({ area }));

  // Whoever is found at once, or the word that nobody is, may come before the answer to the search, or in its place.
  const early = useRef<Destination>(null);
  const { mutate: find, isPending } = useMutation({
    async mutationFn() {
      const chosen = latitude && longitude ? { latitude, longitude } : undefined;
      const isOld = Date.now() - position.dataUpdatedAt > POSITION_COUNTS;
      const here = position.data && isOld ? (await position.refetch()).data : position.data;
      const place = here?.coords ?? chosen ?? (await position.refetch()).data?.coords;
      if (!place) return showToast(t(lost));
      early.current = null;
      await search(place);
      // A message may have led on meanwhile.
      if (screen.isFocused()) reset({ name: 'Home_Screen' }, early.current ?? { name: leadsTo });
    },
  });

  useMatchNews((route) => {
    if (isPending) early.current = leadsTo === 'DriverSearching' ? route : null;
    else if (route.name !== 'ResourceNotFound') openOver(route);
  });

  return (
    <StepForm
      title={null}
      intro={{ body: <IntroSlides slides={slides} />, next: t('vezizIdid:start') }}
      steps={{ ...steps, area }}
      opensAt={isKnown ? 'area' : undefined}
      needsAccount={isActive}
      badge={!isActive && <Text style={sharedStyles.subText}>{t({ en: 'Coming soon', bn: 'আসছে' })}</Text>}
      submitText={t('search:title')}
      onSubmit={() => (isActive ? find() : navigate('NotActive', { source: picture }))}
      isSubmitting={isPending}
    />
  );
}

const lost = {
  en: 'Your position can’t be found. Turn on location, or choose an area on the map.',
  bn: 'আপনার অবস্থান পাওয়া যায়নি। লোকেশন চালু করুন, অথবা ম্যাপে এলাকা বেছে নিন।',
};
