/*
 * Guides the user through an order for renewing a vehicle's papers: its data, the fees, then the
 * driver, address and payment options. The answers start from the vehicle's record and are kept by
 * the form; on each render they are turned into a question for the price, which is asked once it
 * is complete and the typing has settled. The resulting price feeds the wizard, its instalment
 * badge and the bill, and the same answers make up the order.
 */
import { useAddressNow, useVehicleNow } from '#/api/customers';
import { ApiEndpoints } from '#/api/endpoints';
import { priceFrom } from '#/api/prices';
import { Heading } from '#/components/basics/Heading';
import { storeImage } from '#/components/basics/images';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { AddressPicker } from '#/components/choices/AddressPicker';
import { OptionList } from '#/components/choices/OptionList';
import { OptionToggleCard } from '#/components/choices/OptionToggleCard';
import { DateField } from '#/components/fields/DateField';
import { NumberField } from '#/components/fields/NumberField';
import { Bill } from '#/components/lists/Bill';
import { EmiBadge } from '#/components/page/EmiBadge';
import { ServiceWizard } from '#/components/wizard/ServiceWizard';
import { parseDate, plainDay } from '#/i18n/dates';
import { plainTaka, typedNumber } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { useParams } from '#/navigation';
import { hasEmi } from '#/records/prices';
import { engineSize, recordOf, vehicleTypes, type ChosenVehicle } from '#/records/vehicles';
import { useSettled } from '#/state/form';
import { fitnessBill } from './fitnessBill';
import { fitnessInformation, type FitnessAnswers } from './fitnessOrder';
import { useFees } from './useFees';
import { useVehicleForm } from './useVehicleForm';

/** The papers were renewed on the day that the vehicle's record carries, for a year. */
function yearAfter(renewed: string | null) {
  // A renewal on 10 March gives 10 March of the next year. Without a usable date the result is
  // empty, which leaves the field open and holds back the price until the user fills it in.
  const day = parseDate(renewed);
  return day ? plainDay(day, { years: 1 }) : '';
}

/**
 * The numbers are kept as text, as the fields edit text. A missing or zero engine size or seat
 * count becomes '' and not '0', so the user sees an open question. The vehicle may be null; then
 * the fields from its record start empty, and the payment of the fees is still switched on.
 */
function startingAnswers(vehicle: ChosenVehicle | null): FitnessAnswers {
  const known = recordOf(vehicle);
  return {
    vehicle,
    cc: String(engineSize(known?.CC) || ''),
    seats: String(known?.SeatCount || ''),
    weight: '',
    fitnessExpiry: yearAfter(known?.FitnessExpiryDate ?? null),
    taxTokenExpiry: yearAfter(known?.TaxTokenExpiryDate ?? null),
    address: null,
    needsDriver: false,
    paysFees: true,
  };
}

/** Torvana renews the fitness certificate and the tax token of a vehicle. */
export default function FitnessHelp() {
  const { t } = useTexts();
  const params = useParams('FitnessHelpService');
  const form = useVehicleForm(params.vehicle, startingAnswers);
  const { answer } = form;
  // Puts the current vehicle and address in place of those held by the form. The price, the steps
  // and the order below read this object; going back to form.answers for one of them could let
  // them disagree.
  const answers = {
    ...form.answers,
    vehicle: useVehicleNow(form.answers.vehicle),
    address: useAddressNow(form.answers.address),
  };
  const { vehicle, cc, seats, weight, fitnessExpiry, taxTokenExpiry, needsDriver, paysFees } = answers;

  // What the price depends on, in the field names of the request. The car type stands in while no
  // vehicle is chosen, but isWhole keeps such a question from being asked. The weight is optional
  // and counts as '0' when left empty, so that it doesn't block the price.
  const question = {
    VehicleType: vehicle?.VehicleType ?? vehicleTypes.car,
    CC: engineSize(cc),
    NumberOfSeats: typedNumber(seats, true),
    FitnessExpiryDate: fitnessExpiry,
    TaxTokenExpiryDate: taxTokenExpiry,
    VehicleWeightInKg: typedNumber(weight || '0', true),
  };
  // The three typed fields are watched as one text, such as '1500,4,' for 1500 cc, 4 seats and no
  // weight, so a change in one of them is enough to unsettle it. The dates and switches are picked
  // in one go and needn't be waited for.
  const isSettled = useSettled([cc, seats, weight].join());
  const { CC, NumberOfSeats, VehicleWeightInKg } = question;
  // The engine size must be above 0, while 0 is accepted for seats and weight. NaN fails these
  // comparisons as well, so an unreadable number holds the price back.
  const hasNumbers = CC > 0 && NumberOfSeats >= 0 && VehicleWeightInKg >= 0;
  const isWhole = !!vehicle && hasNumbers && !!fitnessExpiry && !!taxTokenExpiry;
  // The three entries stand for the papers, the driver and the fees. A part the user has not
  // chosen is passed as 'free', so it keeps its place in the list and adds no price source. The
  // explain function that comes back builds the fees step from the result.
  const { price, explain } = useFees(ApiEndpoints.GET_FITNESS_HELP_PRICE, question, isWhole && isSettled, [
    priceFrom('papers', question),
    needsDriver ? priceFrom('papersDriver', question) : 'free',
    paysFees ? priceFrom('papersFees', question) : 'free',
  ]);

  // These texts name the fields and are also the keys of what a step requires. Two equal texts
  // within one step would overwrite each other, and one of the checks would be lost.
  const labels = {
    cc: t('vehicle:car_cc'),
    seats: t('vehicle:seat'),
    fitness: t('vehicle:fitness_expire'),
    taxToken: t('vehicle:tax_token_expire'),
    address: t('addressEdit:title'),
  };
  // A step's requirements count by being filled: an engine size of 0 is turned into '', while the
  // seats pass on the comparison itself, so that 0 seats is an answer. The weight is shown for the
  // type 'other' alone and is not required. Choosing the driver makes the address required in the
  // same render, and dropping him lifts that again. The payment list works with 1 and 2, which
  // stand for paysFees being true and false.
  return (
    <ServiceWizard
      params={{ id: params.id, vehicle: params.vehicle }}
      form={form}
      hides={[vehicleTypes.bike]}
      price={price}
      badge={!!price.total && hasEmi(price.total) && <EmiBadge price={price.total} />}
      intro={{
        desc: { en: ['Vehicle fitness', 'Made easy'], bn: ['গাড়ির ফিটনেস করুন', 'একদম সহজে'] },
        imgURI: storeImage('images/services/roadworthiness.png'),
        once: true,
      }}
      steps={{
        vehicleInfo: {
          required: {
            [labels.cc]: question.CC || '',
            [labels.seats]: question.NumberOfSeats >= 0,
            [labels.fitness]: fitnessExpiry,
            [labels.taxToken]: taxTokenExpiry,
          },
          body: (
            <>
              <Heading>{t('fitness:vehicle_info')}</Heading>
              <NumberField
                whole
                positive
                label={labels.cc}
                placeholder="Ex 1500"
                value={cc}
                onChangeText={(cc) => answer({ cc })}
                required
              />
              <NumberField
                whole
                label={labels.seats}
                placeholder="Ex 4"
                value={seats}
                onChangeText={(seats) => answer({ seats })}
                required
              />
              {vehicle?.VehicleType === vehicleTypes.other && (
                <NumberField
                  whole
                  label={t('vehicle:weight')}
                  value={weight}
                  onChangeText={(weight) => answer({ weight })}
                />
              )}
              <DateField
                label={labels.fitness}
                value={fitnessExpiry}
                onChange={(date) => answer({ fitnessExpiry: plainDay(parseDate(date)!) })}
                required
              />
              <DateField
                label={labels.taxToken}
                value={taxTokenExpiry}
                onChange={(date) => answer({ taxTokenExpiry: plainDay(parseDate(date)!) })}
                required
              />
              <Text style={sharedStyles.subText}>{t('service:fitness_note')}</Text>
            </>
          ),
        },
        fees: explain(t('fitness:calculation'), (fees) => (
          <>
            <Bill lines={fitnessBill(fees, t)} write={plainTaka} />
            <Text style={sharedStyles.subText}>{t('fitness:message')}</Text>
          </>
        )),
        options: {
          // The driver fetches the vehicle there.
          required: needsDriver ? { [labels.address]: answers.address?.FullAddress } : {},
          body: (
            <>
              <Heading>{t('fitness:other_options')}</Heading>
              <AddressPicker
                required={needsDriver}
                label={labels.address}
                selectedAddress={answers.address}
                selectAddress={(address) => answer({ address })}
              />
              <OptionToggleCard
                label={t('fitness:driver_support')}
                description={t('fitness:dirver_s_need')}
                checked={needsDriver}
                onChange={(needsDriver) => answer({ needsDriver })}
              />
              <Heading>{t('fitness:payment_option')}</Heading>
              <OptionList
                label={t('fitness:payment_option')}
                data={[
                  { value: 1, label: t('fitness:g_t_fee') },
                  { value: 2, label: t('fitness:t_fee') },
                ]}
                selected={paysFees ? 1 : 2}
                onChange={(choice) => answer({ paysFees: choice === 1 })}
              />
            </>
          ),
        },
      }}
      order={{ additionalServiceInformation: fitnessInformation(answers) }}
    />
  );
}
