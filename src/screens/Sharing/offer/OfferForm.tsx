/*
 * Asks when, where and on what terms a resource is shared, and saves it through useOffer. The
 * answers start from what is stored, and a copy of that start is kept, so that submit can send
 * only what was changed. The kind of resource decides which steps there are: a commission for a
 * driver, a photo for a parking space. For something shared already, the introduction has a switch
 * instead that goes online or offline by a request of its own, without the answers of the steps.
 */
import { useState } from 'react';
import { useUpload } from '#/api/upload';
import { CheckedText } from '#/components/basics/CheckedText';
import { Heading } from '#/components/basics/Heading';
import { storeImage } from '#/components/basics/images';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { OptionList } from '#/components/choices/OptionList';
import { OptionToggleCard } from '#/components/choices/OptionToggleCard';
import { Missing } from '#/components/fields/missing';
import { ImageUploader } from '#/components/media/ImageUploader';
import { LoadingImage } from '#/components/media/LoadingImage';
import { ServiceIntroPanel } from '#/components/page/ServiceIntroPanel';
import { useFinish } from '#/components/page/useFinish';
import { StepForm } from '#/components/wizard/StepForm';
import { useAreaStep } from '#/components/wizard/useAreaStep';
import { useTexts } from '#/i18n/texts';
import type { AddressRecord } from '#/records/addresses';
import { resourceIds } from '#/records/resources';
import { isDriver as isADriver } from '#/records/roles';
import type { ResourceSchedule, SharedResource } from '#/records/sharing';
import { hasHours, offeredWeek } from '#/records/week';
import { useForm } from '#/state/form';
import { useUserIs } from '#/state/session';
import { showToast } from '#/state/toast';
import { noHours } from '../schedule/noHours';
import { WeekPicker } from '../schedule/WeekPicker';
import { assurances, driverPoints } from './assurances';
import { CommissionStep, commissionFault } from './CommissionStep';
import { offerNames } from './names';
import { offered, ownPitch } from './offered';
import { useOffer } from './useOffer';

const { DRIVER, PARKING } = resourceIds;

interface Props {
  resource: SharedResource;
  /**
   * Null if nothing has been saved for this resource yet. Otherwise its values fill the form, and
   * the introduction shows the status instead of the pitch.
   */
  stored: ResourceSchedule | null;
  /** In taka an hour. */
  rate: number;
  /** Of that, what the driver gets at least, in percent. */
  least: number;
}

/** When, where and for what something is shared. What is shared already can be taken offline and back at once. */
export function OfferForm({ resource, stored, rate, least }: Props) {
  const { t, isBn } = useTexts();
  const finish = useFinish();
  const isDriver = useUserIs(isADriver);
  const kind = resource.ResourceType;
  // A driver who offers himself. This changes just the wording; the commission step goes by
  // isDriver alone.
  const isOwnDuty = isDriver && kind === DRIVER;

  // Missing slots become an empty list, so the week can be worked on without checks for null. A
  // stored commission of 0 or null counts as none: the field then starts at 100 for a driver and
  // at least for an owner, '70' if least is 70. The assurances aren't taken from what is stored,
  // so they have to be ticked again each time the form is opened.
  const { answers, answer } = useForm({
    week: (stored?.dayTime ?? []).map((day) => ({ ...day, slots: day.slots ?? [] })),
    area: stored?.FullAddress ? areaOf(stored) : null,
    commission: String(stored?.ResourceCommission || (isDriver ? 100 : least)),
    image: stored?.ResourceImage ?? null,
    assured: [] as string[],
  });
  const { week, area, commission, image, assured } = answers;
  // The state as the form was opened, which later renders leave alone. submit compares the week,
  // area and image with it by identity, so they must be replaced and never changed in place: a
  // week edited in place would look untouched and not be sent. One that is replaced by an equal
  // copy is sent again.
  const [first] = useState({ stored, ...answers });
  // The finished upload puts its address into the answers, which is how submit notices a new
  // picture.
  const photo = useUpload('parking-space-image', (url) => answer({ image: url }));
  const areaStep = useAreaStep(area, (area) => answer({ area }));
  const offer = useOffer(resource, rate);

  const { earns, pitch, picture } = offered[kind];
  const when = isOwnDuty
    ? t({ en: 'When can you work?', bn: 'কখন কাজ করতে পারবেন?' })
    : t({ en: 'When can you share?', bn: 'কখন শেয়ার করতে চান?' });
  const assurance = t('ui:assurance');
  // The list depends on the kind and on who offers, and each of its boxes must be ticked. Ticks
  // are kept by their English text, so they hold when the language changes.
  const boxes = assurances(kind, isDriver);
  const isAssured = boxes.every(({ en }) => assured.includes(en));

  // For a new offer isNew is true. For a stored one, parts left out of the request are parts that
  // weren't touched. If only the hours were changed, dayTime is sent, and the area, commission and
  // picture stay out.
  function submit() {
    // Typed as text, but compared and sent as a number: '80' against a stored 80 is no change. For
    // other kinds it is null, which a stored null matches, while a new offer sends it because null
    // differs from undefined.
    const ResourceCommission = kind === DRIVER ? Number(commission) : null;
    offer.send(
      {
        isNew: !first.stored,
        // The driver, or his owner, may have changed the rest meanwhile.
        ...(week !== first.week && { dayTime: week }),
        ...(area !== first.area && placeOf(area)),
        ...(ResourceCommission !== first.stored?.ResourceCommission && { ResourceCommission }),
        ...(image !== first.image && { ResourceImage: image }),
      },
      () =>
        finish({
          message: t({ en: 'Sharing information saved successfully', bn: 'শেয়ারিং এর তথ্য সফলভাবে সেভ হয়েছে' }),
        }),
    );
  }

  // A step that doesn't apply to the kind is false instead of a step. The area needs an address as
  // well as a latitude, and the request names what is lacking: a position without an address asks
  // for patience, an address without a position for moving the map. A commission that is in order
  // gives null, which becomes undefined, so nothing holds the step.
  return (
    <StepForm
      title={null}
      intro={{
        once: true,
        next: stored ? t('alert:update') : t('ui:getStarted'),
        body: stored ? (
          <>
            <OptionToggleCard
              label={t({ en: 'Status', bn: 'বর্তমান স্ট্যাটাস' })}
              description={stored.IsAvailable ? t('ui:online') : t({ en: 'Offline', bn: 'অফলাইন' })}
              checked={stored.IsAvailable}
              isLoading={offer.isSending}
              onChange={(IsAvailable) =>
                offer.send({ isNew: false, IsAvailable }, () =>
                  showToast(t({ en: 'Status Updated', bn: 'স্ট্যাটাস আপডেট হয়েছে' }), 'success'),
                )
              }
            />
            <ServiceIntroPanel desc={{ en: [], bn: [] }} imgURI={picture} />
          </>
        ) : (
          <ServiceIntroPanel
            desc={isOwnDuty ? ownPitch : pitch}
            imgURI={picture}
            info={
              kind === DRIVER
                ? {
                    title: t(offerNames[kind]),
                    body: driverPoints.map((point) => <CheckedText key={point.en}>{t(point)}</CheckedText>),
                  }
                : undefined
            }
            more={<Text style={sharedStyles.mediumBoldText}>{t(earns)}</Text>}
          />
        ),
      }}
      steps={{
        when: {
          body: (
            <>
              <Heading>{when}</Heading>
              <WeekPicker rules={offeredWeek} week={week} onChange={(week) => answer({ week })} />
              <Missing answer={hasHours(week)} />
            </>
          ),
          required: { [when]: hasHours(week) },
          asks: t(noHours),
        },
        area: {
          ...areaStep,
          required: { [t('search:area')]: area?.FullAddress && area.Latitude },
          asks: t(area && !area.FullAddress ? noAddress : noPlace),
        },
        commission: kind === DRIVER && {
          body: (
            <CommissionStep
              value={commission}
              onChange={(commission) => answer({ commission })}
              least={least}
              rate={rate}
              isDriver={isDriver}
            />
          ),
          // A driver can't change what his owner has agreed with him.
          hold: (!isDriver && commissionFault(commission, least, isBn)) || undefined,
        },
        photo: kind === PARKING && {
          body: (
            <>
              <Heading>{t({ en: 'Picture of parking space', bn: 'আপনার পার্কিং স্পেস এর ছবি' })}</Heading>
              <ImageUploader label={t('ui:uploadImage')} value={image} upload={photo} picWidth={720} picHeight={720} />
            </>
          ),
          files: [photo],
        },
        assurance: {
          body: (
            <>
              <Heading>{assurance}</Heading>
              <LoadingImage source={{ uri: storeImage('images/ResourceSharing/DriverShare.png') }} height={160} />
              <OptionList
                multiple
                label={assurance}
                data={boxes.map((box) => ({ value: box.en, label: t(box) }))}
                selected={assured}
                onChange={(assured) => answer({ assured })}
              />
              <Missing answer={isAssured} />
            </>
          ),
          required: { [assurance]: isAssured },
          asks: t({ en: 'Please confirm each of these', bn: 'প্রতিটি বিষয় নিশ্চিত করুন' }),
        },
      }}
      submitText={t('add_service:submit')}
      onSubmit={submit}
      isSubmitting={offer.isSending}
    />
  );
}

/** On a slow network the map's answer takes a while. */
const noAddress = { en: 'The address has not been found yet', bn: 'ঠিকানাটি এখনও পাওয়া যায়নি' };
/** Whoever keeps his position to himself has typed an address. */
const noPlace = { en: 'Move the map to the place', bn: 'ম্যাপ সরিয়ে জায়গাটি দেখান' };

/**
 * Turns a stored schedule into the address that the area step works with; placeOf below goes the
 * other way. The two records spell the latitude differently, Lattitude when stored and Latitude in
 * an address, so it has to be renamed in both directions. Null titles become undefined here and
 * null again on saving.
 */
const areaOf = ({ Lattitude, Longitude, ...stored }: ResourceSchedule): Partial<AddressRecord> => ({
  AddressTitleInEnglish: stored.AddressTitleInEnglish ?? undefined,
  AdressTitle: stored.AdressTitle ?? undefined,
  AddressTitleId: stored.AddressTitleId ?? undefined,
  FullAddress: stored.FullAddress ?? '',
  Latitude: Lattitude,
  Longitude,
});

/** The same place as it is saved: a saved address may have its title under another name, a place on the map has none. */
const placeOf = (area: Partial<AddressRecord> | null): Partial<ResourceSchedule> => ({
  AddressTitleInEnglish: area?.AddressTitleInEnglish ?? null,
  AdressTitle: area?.AdressTitle ?? area?.AddressTitle ?? null,
  AddressTitleId: area?.AddressTitleId ?? null,
  FullAddress: area?.FullAddress,
  Lattitude: area?.Latitude,
  Longitude: area?.Longitude,
});
