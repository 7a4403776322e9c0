/*
 * Takes a user from the questions of a search to the page with its outcome, whatever is being
 * searched for. The caller supplies the steps and the search function, and the area is added here
 * as the last step. Submitting leads to NotActive, asks about a match that is expected already, or
 * starts the mutation, which settles on a place, sends the search and moves on. Meanwhile
 * useMatchNews may bring a result before the reply does; the early ref keeps it until the reply
 * tells which search it belongs to.
 */
import { useMutation } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import type { ImageSourcePropType } from 'react-native';
import { POSITION_HOLDS, useExactPosition } from '#/api/garages';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import type { Area } from '#/components/choices/AreaPicker';
import { AlertDialog } from '#/components/page/AlertDialog';
import { IntroSlides, type IntroSlide } from '#/components/page/IntroSlides';
import { StepForm, type FormStep } from '#/components/wizard/StepForm';
import { useAreaStep } from '#/components/wizard/useAreaStep';
import type { Place } from '#/device/map';
import { useTexts } from '#/i18n/texts';
import { navigate, openOver, leadOn, useScreen, type Destination } from '#/navigation';
import type { Awaited } from '#/navigation/params/sharing';
import { mayBeAbout } from '#/records/matches';
import { resourceIds } from '#/records/resources';
import { useForm } from '#/state/form';
import { matchPage, type FoundMatch } from '#/state/matches';
import { showToast } from '#/state/toast';
import { useMatchNews } from '../match/useMatchNews';

interface Props {
  /** The service is switched on. */
  isActive?: boolean;
  picture: ImageSourcePropType;
  slides: IntroSlide[];
  /** What is asked besides the area. */
  steps: Record<string, FormStep>;
  /** The rest is known already: only the area is asked for, at first. */
  isKnown?: boolean;
  /**
   * Called once a place is settled. The SearchGroupId it resolves to is what news about a match is
   * compared with.
   */
  search: (at: Place) => Promise<Awaited>;
  /** Also from a page that was left. */
  isSearching: boolean;
  /** Who was found for the same earlier, and is expected. */
  findExpected?: () => FoundMatch | undefined;
  /** Where a search goes on. */
  leadsTo: (search: Awaited) => Destination;
}

/** Looks for something that others share: what it is, when, and around where. */
export function SearchWizard({ isActive, picture, slides, steps, isKnown, search, leadsTo, ...more }: Props) {
  const { t } = useTexts();
  const screen = useScreen();
  const { answers, answer } = useForm<{ area: Area | null; isChosen?: boolean }>({ area: null });
  const { Latitude: latitude, Longitude: longitude } = answers.area ?? {};
  // A service that is switched off passes false, since its submit never gets as far as needing a
  // position.
  const position = useExactPosition(!!isActive);
  // isChosen is written only when it is true. A later report without it leaves the key out, so an
  // area that was chosen once goes on counting as chosen.
  const area = useAreaStep(answers.area, (area, isChosen) => answer({ area, ...(isChosen && { isChosen }) }));

  // Whoever is found at once, or the word that nobody is, may come before the answer to the search, or in its place.
  const early = useRef<Destination>(null);
  const { mutate: find, isPending } = useMutation({
    async mutationFn() {
      const chosen = latitude && longitude ? { latitude, longitude } : undefined;
      // Before the first success dataUpdatedAt is 0, so a position that was never found counts as
      // old, too.
      const isOld = Date.now() - position.dataUpdatedAt > POSITION_HOLDS;
      // The area can do without a fresh position if the user chose it himself or if finding the
      // position has failed.
      const isEnough = !!chosen && (answers.isChosen || position.isError);
      // With cancelRefetch off, a fetch that is already under way is joined instead of being
      // started over.
      const here = isOld && !isEnough ? await position.refetch({ cancelRefetch: false }) : position;
      // A chosen area wins even over a fresh position. An area that nobody chose comes last, for
      // when there are no coordinates.
      const place = (answers.isChosen && chosen) || here.data?.coords || chosen;
      if (!place) return showToast(t(lost));
      // Emptied right before sending: isPending is true while the position is awaited as well, and
      // news from that time can't be about a search that wasn't sent yet.
      early.current = null;
      const { SearchGroupId } = await search(place);
      // A message may have led on meanwhile.
      if (!screen.isFocused()) return;
      // Read after the await, as news may arrive during it. The cast is needed because TypeScript
      // still takes the ref for null after the assignment above.
      const [next, news] = [leadsTo({ SearchGroupId }), early.current as Destination | null];
      const isOwn = mayBeAbout({ SearchGroupId }, news?.params as Awaited | undefined);
      // News takes the place of next only if it fits this search and next is DriverSearching. A
      // technician search leads to TechnicianFound, so there next stays.
      leadOn(news && isOwn && next.name === 'DriverSearching' ? news : next);
      // A DriverFound about some other search would be lost otherwise. It has to come after leadOn
      // so that it ends up above the page that was just reached.
      if (news?.name === 'DriverFound' && !isOwn) openOver(news);
    },
  });

  // During the mutation the news is only stored, and a later one overwrites an earlier one. At
  // other times it opens at once, except ResourceNotFound, which is passed over.
  useMatchNews({}, (route) => {
    if (isPending) early.current = route;
    else if (route.name !== 'ResourceNotFound') openOver(route);
  });

  const [expected, setExpected] = useState<FoundMatch>();
  const close = () => setExpected(undefined);
  // The check for isActive comes first, so a service that is off neither looks for an expected
  // match nor sends anything. With an expected match, find waits for the right button of the
  // dialog.
  function submit() {
    if (!isActive) return navigate('NotActive', { source: picture });
    const known = more.findExpected?.();
    if (known) setExpected(known);
    else find();
  }

  return (
    <>
      {expected && <Another match={expected} onClose={close} onFind={find} />}
      <StepForm
        title={null}
        intro={{ body: <IntroSlides slides={slides} />, next: t('vezizIdid:start') }}
        steps={{ ...steps, area }}
        opensAt={isKnown ? 'area' : undefined}
        needsAccount={isActive}
        badge={!isActive && <Text style={sharedStyles.subText}>{t({ en: 'Coming soon', bn: 'আসছে' })}</Text>}
        submitText={t('search:title')}
        onSubmit={submit}
        isSubmitting={isPending || more.isSearching}
      />
    </>
  );
}

interface AnotherProps {
  match: FoundMatch;
  onClose: () => void;
  onFind: () => void;
}

/** Asks whoever expects somebody at that time whether he needs another one, too. */
function Another({ match, onClose, onFind }: AnotherProps) {
  const { t } = useTexts();
  // An empty name falls through to the phone number as well, which ?? wouldn't do.
  const name = match.about.ResourceName || match.about.ResourcePhone;
  // A match without its search gets the wording for a person.
  const isPlace = match.search?.ResourceType === resourceIds.PARKING;
  return (
    <AlertDialog
      visibility
      onRequestClose={onClose}
      title={t('alert:confirm_title')}
      message={t(
        isPlace
          ? placeIsKept
          : {
              en: `${name} is booked for you at that time already. Do you need another one, too?`,
              bn: `ওই সময়ে ${name} আপনার জন্য আগেই বুকড আছেন। আরেকজনও প্রয়োজন?`,
            },
      )}
      leftButtonText={t({ en: 'Show', bn: 'দেখুন' })}
      pressLeftButton={() => {
        // The dialog is closed before anything else, so it doesn't stay above the page that opens.
        // If matchPage has no page to offer, closing is all that happens.
        onClose();
        const page = matchPage(match);
        if (page) openOver(page);
      }}
      rightButtonText={t({ en: 'Find another', bn: isPlace ? 'আরেকটি খুঁজুন' : 'আরেকজন খুঁজুন' })}
      pressRightButton={() => {
        onClose();
        onFind();
      }}
    />
  );
}

const placeIsKept = {
  en: 'A parking place is kept for you at that time already. Do you need another one, too?',
  bn: 'ওই সময়ে আপনার জন্য একটি পার্কিং স্পেস আগেই রাখা আছে। আরেকটিও প্রয়োজন?',
};
/**
 * Shown as a toast when neither an area nor a position gives coordinates; the mutation then ends
 * without sending a search.
 */
const lost = {
  en: 'Your position can’t be found. Turn on location, or choose an area on the map.',
  bn: 'আপনার অবস্থান পাওয়া যায়নি। লোকেশন চালু করুন, অথবা ম্যাপে এলাকা বেছে নিন।',
};
