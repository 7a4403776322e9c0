/*
 * Runs the search for a resource by time. It adds the step for the time after the caller's own
 * steps, sends the place and the wanted days to the back end and leads on to the screen that waits
 * for a match. SearchWizard carries the steps; this component tells it what holds the last one
 * back, how to search, which earlier match answers to the same wish and where to go.
 */
import type { ImageSourcePropType } from 'react-native';
import { ApiEndpoints } from '#/api/endpoints';
import { useSend } from '#/api/useSend';
import type { IntroSlide } from '#/components/page/IntroSlides';
import type { FormStep } from '#/components/wizard/StepForm';
import { useTexts, type TextPair } from '#/i18n/texts';
import { isInWay, searchedFor } from '#/records/matches';
import { resourceIds, type ResourceKind } from '#/records/resources';
import type { ResourceSearch } from '#/records/sharing';
import { useNow } from '#/state/clock';
import { useForm } from '#/state/form';
import { matches } from '#/state/matches';
import { noHours } from '../schedule/noHours';
import { SearchWizard } from './SearchWizard';
import { isOver, isWholeWeek, someTime, wantedDays } from './times';
import { TimesFields } from './TimesFields';

interface Props {
  kind: ResourceKind;
  isActive?: boolean;
  picture: ImageSourcePropType;
  slides: IntroSlide[];
  /** What is asked before the time. */
  steps?: Record<string, FormStep>;
  label?: TextPair;
  attributes?: ResourceSearch['attributes'];
}

/** Looks for somebody whose schedule fits. */
export function HireSearch({ kind, steps, label = whenNeeded, attributes, ...wizard }: Props) {
  const { t } = useTexts();
  const { answers: times, answer } = useForm(someTime);
  const { answerTo: search, isSending } = useSend(ApiEndpoints.RESOURCE_SCHEDULE_SEARCH, ['match', 'search', kind]);
  // Asked through the clock's hook, because a time that was still to come when it was chosen can
  // pass while the form is open.
  const isTooLate = useNow(() => isOver(times));
  // Regular hire is judged by its week alone and a single one by the clock alone. When nothing is
  // wrong this is false, and so is `hold`.
  const fault = times.how === 'regular' ? !isWholeWeek(times.week) && noHours : isTooLate && noTime;
  const isOnce = times.how !== 'regular';
  // Regular hire has no length of its own, so both fields go out as null instead of being left
  // off. The same object is used for the search and for `isInWay`, so an earlier search is
  // compared with exactly what would be sent.
  const length = { Duration: isOnce ? times.length : null, DurationIn: isOnce ? times.unit : null };
  return (
    <SearchWizard
      {...wizard}
      steps={{
        ...steps,
        when: {
          body: <TimesFields label={t(label)} times={times} onChange={answer} />,
          required: { [t(label)]: times.how },
          hold: fault && t(fault),
        },
      }}
      isSearching={isSending}
      search={({ latitude, longitude }) =>
        search({
          ResourceType: kind,
          ...wantedDays(times),
          Lattitude: latitude,
          Longitude: longitude,
          ...length,
          ...(attributes && { attributes }),
        })
      }
      findExpected={() =>
        matches()
          .filter((match) => match.side === 'customer')
          .find(
            ({ state, search: earlier }) =>
              earlier?.ResourceType === kind &&
              isInWay(state, searchedFor(earlier), { ...wantedDays(times), ...length }),
          )
      }
      leadsTo={(search) => ({
        name: kind === resourceIds.VEHICLE ? 'VehicleSearching' : 'DriverSearching',
        params: { ...search, ResourceType: kind },
      })}
    />
  );
}

/**
 * Stands in when the caller gives no label. The translated label is also the key under `required`,
 * so the heading and the required answer carry the same words.
 */
const whenNeeded = { en: 'When do you need?', bn: 'কখন প্রয়োজন?' };
const noTime = { en: 'Choose a time that is still to come', bn: 'সামনের কোনো সময় সিলেক্ট করুন' };
