import { priceFrom, usePrices } from '#/api/prices';
import { imageRegistry } from '#/components/basics/images';
import { Text } from '#/components/basics/Text';
import { OptionList } from '#/components/choices/OptionList';
import { OptionToggleCard } from '#/components/choices/OptionToggleCard';
import { SelectField } from '#/components/choices/SelectField';
import { TextField } from '#/components/fields/TextField';
import { MultiImageUploader } from '#/components/media/MultiImageUploader';
import { usePictures } from '#/components/media/usePictures';
import { useVoiceNote } from '#/components/media/useVoiceNote';
import { VoiceNoteRecorder } from '#/components/media/VoiceNoteRecorder';
import { ServiceWizard } from '#/components/wizard/ServiceWizard';
import { useTexts } from '#/i18n/texts';
import { leave, useParams } from '#/navigation';
import { serviceIds } from '#/records/services';
import { vehicleTypes, type ChosenVehicle } from '#/records/vehicles';
import { useForm } from '#/state/form';

interface Answers {
  vehicle: ChosenVehicle | null;
  colour: string | null;
  withRoof: boolean;
  isPatient: boolean;
  email: string;
}

/** A wizard with everything that one can have: a description of its steps, its price and its end. */
export function PaintWizard() {
  const { t } = useTexts();
  const params = { id: serviceIds.carPaint, ...useParams('PaintingService') };
  const form = useForm<Answers>({
    vehicle: params.vehicle ?? null,
    colour: null,
    withRoof: false,
    isPatient: false,
    email: '',
  });
  const { answer } = form;
  const { colour, withRoof, isPatient, email } = form.answers;
  const photos = usePictures('Painting_image');
  const note = useVoiceNote();

  const costOf = (PaintWithRoof: boolean) =>
    colour &&
    priceFrom('painting', {
      colorBrand: null,
      isBoothPainting: true,
      PaintWithRoof,
      colorType: colour === 'Pearl' ? 2 : 1,
    });
  const price = usePrices({ body: costOf(false), roof: withRoof ? costOf(true) : 'free' });

  const colourLabel = t({ en: 'Color Type', bn: 'রঙের ধরন' });
  return (
    <ServiceWizard
      params={params}
      form={form}
      onClose={leave}
      hides={[vehicleTypes.bike, vehicleTypes.micro, vehicleTypes.other]}
      price={price}
      intro={{
        desc: {
          en: ['Get the best quotation', 'For your car paint'],
          bn: ['সেরা কোটেশন বেছে নিন', 'গাড়ির পেইন্ট এর জন্য'],
        },
        imgURI: imageRegistry.profile_screen.ic_vehicles,
      }}
      steps={{
        colour: {
          body: (
            <>
              <SelectField
                title={colourLabel}
                data={['Regular', 'Pearl'].map((value) => ({ value, label: value }))}
                selected={colour}
                onChange={(colour) => answer({ colour })}
                required
              />
              <OptionToggleCard
                label={t({ en: 'With roof', bn: 'ছাদ সহ' })}
                checked={withRoof}
                onChange={(withRoof) => answer({ withRoof })}
              />
            </>
          ),
          required: { [colourLabel]: colour },
        },
        damage: {
          body: (
            <>
              <MultiImageUploader label={t({ en: 'Upload picture', bn: 'ছবি আপলোড করুন' })} pictures={photos} />
              <VoiceNoteRecorder note={note} />
            </>
          ),
          files: [photos, note],
        },
        patience: {
          body: (
            <OptionList
              label={t({ en: 'Cashback', bn: 'ক্যাশব্যাক' })}
              data={[
                { value: 0, label: t({ en: 'Paint it at once', bn: 'এখনই পেইন্ট করুন' }) },
                { value: 20, label: t({ en: 'I can wait, for 20% less', bn: 'অপেক্ষা করব, ২০% কমে' }) },
              ]}
              selected={isPatient ? 20 : 0}
              onChange={(percent) => answer({ isPatient: percent > 0 })}
            />
          ),
        },
        agreement: isPatient && {
          body: (
            <TextField
              label="Email"
              value={email}
              onChangeText={(email) => answer({ email })}
              inputMode="email"
              required
            />
          ),
          required: { Email: email },
        },
        garages: {
          body: (goOn) => (
            <Text role="link" onPress={goOn}>
              {t({ en: 'Skip', bn: 'স্কিপ করুন' })}
            </Text>
          ),
        },
      }}
      order={{
        Email: email,
        DiscountPercent: isPatient ? 20 : 0,
        additionalServiceInformation: {
          'Painting_Color Type': colour,
          IMAGE_URL: photos.images.map(({ imageLink }) => imageLink).join(',') || null,
          Voice_Link: note.url,
        },
      }}
    />
  );
}
