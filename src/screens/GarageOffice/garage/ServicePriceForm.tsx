/*
 * Asks for the kind of vehicle, and for painting also for booth, roof and colour, then shows the
 * garage's price to be changed and saved. The choices form one question, `asked`, which reads the
 * price, tells one price field from another and is the base of the request that saves. After
 * saving, the kept answer to that same question is changed, so the form shows the new price.
 */
import { View } from 'react-native';
import { changeAnswer, failureText, useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { useSend } from '#/api/useSend';
import { PositiveButton } from '#/components/basics/Button';
import { SelectField } from '#/components/choices/SelectField';
import { useVehicleKinds } from '#/components/choices/vehicleKinds';
import { NumberField } from '#/components/fields/NumberField';
import { Loaded } from '#/components/page/Loaded';
import { typedNumber } from '#/i18n/numbers';
import { useTexts, type AppText } from '#/i18n/texts';
import type { GarageServicePriceRequest } from '#/records/garages';
import { serviceName, type ServiceRecord } from '#/records/services';
import { kindsWithout } from '#/records/vehicleKinds';
import { useForm } from '#/state/form';
import { conditionsOf, isChosen, isPainting, nothingChosen, type PriceAnswers } from './servicePrices';

interface PaintOption {
  /**
   * Any answer but the vehicle, so that the name can be used both to look up the selected value
   * and as the key of a change.
   */
  name: Exclude<keyof PriceAnswers, 'vehicle'>;
  title: AppText;
  choices: { value: number; label: AppText }[];
}

/**
 * The values aren't positions: booth and roof use 1 and 3, colour 1 and 2. They become the answers
 * as they stand, so reordering the choices must not renumber them.
 */
const paintOptions: PaintOption[] = [
  {
    name: 'booth',
    title: 'service:booth_type',
    choices: [
      { value: 1, label: { en: 'Booth', bn: 'বুথ' } },
      { value: 3, label: { en: 'Non Booth', bn: 'নন বুথ' } },
    ],
  },
  {
    name: 'roof',
    title: { en: 'Roof Type', bn: 'ছাদের টাইপ' },
    choices: [
      { value: 1, label: { en: 'Roof', bn: 'ছাদ সহ' } },
      { value: 3, label: { en: 'Non Roof', bn: 'ছাদ ছাড়া' } },
    ],
  },
  {
    name: 'color',
    title: 'service:color_type',
    choices: [
      { value: 1, label: { en: 'Regular Color', bn: 'রেগুলার কালার' } },
      { value: 2, label: { en: 'Pearl Color', bn: 'পার্ল কালার' } },
    ],
  },
];

/** What the garage asks for a service, by the kind of vehicle; for painting, by how it is painted, too. */
export function ServicePriceForm({ service, name }: { service: ServiceRecord; name: string }) {
  const { t } = useTexts();
  const { Id } = service;
  const { answers, answer } = useForm(nothingChosen, name);
  // Guards both the read and the price field; until the choices are complete no price is asked for
  // or shown.
  const isReady = isChosen(Id, answers);
  const asked = { ServiceId: Id, VehicleType: answers.vehicle ?? undefined, ...conditionsOf(Id, answers) };
  const read = useRead(ApiEndpoints.GET_GARAGE_WISE_SERVICE_PRICE, asked, { when: isReady });
  const hidden = kindsWithout(service);
  const vehicles = useVehicleKinds('in order', 'vehicle:jeep').filter(
    ({ VehicleType }) => !hidden.includes(VehicleType),
  );
  // The first that is neither missing nor 0: with 0 for the garage and an original price of 800 it
  // is 800. It is shown whenever the read finds no price of the garage's own.
  const usual = service.GarageSpecificServicePrice || service.OriginalPrice || 0;
  const vehicle = t('vehicle:type');
  // The question is part of the price field's key and of its form's name. Another choice therefore
  // mounts a new field with a draft of its own, and a number typed for one vehicle can't end up on
  // another.
  return (
    <>
      <SelectField
        title={vehicle}
        label={vehicle}
        data={vehicles.map(({ VehicleType, label }) => ({ value: VehicleType, label }))}
        selected={answers.vehicle}
        onChange={(vehicle) => answer({ vehicle })}
      />
      {isPainting(Id) &&
        paintOptions.map(({ name, title, choices }) => (
          <SelectField
            key={name}
            title={t(title)}
            label={t(title)}
            data={choices.map(({ value, label }) => ({ value, label: t(label) }))}
            selected={answers[name]}
            onChange={(value) => answer({ [name]: value })}
          />
        ))}
      {isReady && (
        <Loaded slim from={read}>
          {({ Price }) => (
            <PriceField
              of={t(serviceName(service))}
              key={JSON.stringify(asked)}
              asked={asked}
              price={Price || usual}
              name={`${name} ${JSON.stringify(asked)}`}
            />
          )}
        </Loaded>
      )}
    </>
  );
}

interface PriceProps {
  /** The service. */
  of: string;
  asked: GarageServicePriceRequest;
  price: number;
  name: string;
}

/** One price, to be changed and saved. */
function PriceField({ of, asked, price, name }: PriceProps) {
  const { t } = useTexts();
  // Null means that nothing was typed. An empty text is a change, too: at a price of 800, null
  // shows "800" but "" leaves the field empty.
  const { answers, answer } = useForm<{ changed: string | null }>({ changed: null }, name);
  const typed = answers.changed ?? String(price);
  // The request that saves spells this key with a small v, unlike the one that reads, so it is
  // taken out here and added again in `save`.
  const { VehicleType: vehicleType, ...sent } = asked;
  // A saved "650" is kept as 650, while "0" becomes null, which makes the form fall back to the
  // usual price.
  const saving = useSend(ApiEndpoints.SAVE_SERVICE_PRICE, ['price', asked.ServiceId], {
    mayRepeat: true,
    // A price of 0 takes the own one back.
    follow: ({ Price }) =>
      changeAnswer(ApiEndpoints.GET_GARAGE_WISE_SERVICE_PRICE, asked, () => ({ Price: Number(Price) || null })),
  });
  const save = () => saving.send({ ...sent, vehicleType, Price: typed }, () => answer({ changed: null }));
  const isSaved = !!saving.answer;
  const failed = t({ en: 'Failed to save, try again', bn: 'সেভ হয়নি, আবার চেষ্টা করুন' });
  const saved = t({ en: 'Saved Successfully', bn: 'সেভ হয়েছে' });
  // The negated comparison also catches NaN, which is not >= 0, so text that yields no number
  // disables the button, while 0 may be saved. After a save it stays disabled until the field is
  // focused or edited.
  return (
    <>
      <NumberField
        label={t('ui:price')}
        value={typed}
        editable={!saving.isSending}
        error={saving.failure && failureText(saving.failure)}
        onFocus={saving.forget}
        onChangeText={(text) => {
          // Drops the last outcome, so that the button offers to save again instead of reporting
          // on the earlier text.
          saving.forget();
          answer({ changed: text });
        }}
      />
      <View style={{ flexDirection: 'row' }}>
        <PositiveButton
          text={isSaved ? saved : saving.failure ? failed : t('garageProfile:save')}
          of={of}
          disabled={isSaved || !(typedNumber(typed) >= 0)}
          isLoading={saving.isSending}
          onPress={save}
        />
      </View>
    </>
  );
}
