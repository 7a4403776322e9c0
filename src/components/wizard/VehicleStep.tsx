import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { useCustomerSearch, useDriversVehicle, useServedVehicles } from '#/api/customers';
import { Heading } from '#/components/basics/Heading';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { OptionList } from '#/components/choices/OptionList';
import { SEARCHED_FROM } from '#/components/choices/OptionSheet';
import { SelectField } from '#/components/choices/SelectField';
import { useVehicleKinds } from '#/components/choices/vehicleKinds';
import { vehicleOption } from '#/components/choices/vehicleOption';
import { Loaded } from '#/components/page/Loaded';
import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/i18n/texts';
import { drivesForOwner, ordersForOthers } from '#/records/roles';
import { fitting } from '#/records/vehicleKinds';
import { vehicleKey, type ChosenVehicle, type VehicleType } from '#/records/vehicles';
import { chooseVehicle, useChosenVehicle, useLastChoices } from '#/state/lastChoices';
import { useAuth } from '#/state/session';
import { CustomerPhoneField } from './CustomerPhoneField';
import { RegisterVehicle } from './RegisterVehicle';

interface Props {
  /** Without it a press leads on. */
  value?: ChosenVehicle | null;
  /** It is null when the vehicle is no longer among those on offer, as when another customer is being served. */
  onChange: (vehicle: ChosenVehicle | null) => void;
  /** Kinds of vehicle that the service isn't for. */
  hides?: VehicleType[];
  /** Starts with the vehicle that was last chosen on this phone. */
  startsWithLast?: boolean;
  /** One can go on without it. */
  isOptional?: boolean;
  /** In place of mere kinds, where a customer has no vehicle that fits. */
  none?: ReactNode;
}

/**
 * The vehicle that a service is for: one of the user's own or of the customer whom staff serve, or a mere kind where a
 * customer has none that fits.
 */
export function VehicleStep({ value, onChange, hides = [], startsWithLast, isOptional, none }: Props) {
  const { t } = useTexts();
  const user = useAuth(({ userInfo }) => userInfo);
  const isForOthers = ordersForOthers(user);
  const served = useServedVehicles();
  const search = useCustomerSearch();
  const vehicles = isForOthers ? search.vehicles : served.vehicles;
  const driven = useDriversVehicle();
  const fits = (vehicle: ChosenVehicle) => !!fitting(vehicle, hides);
  const registered = vehicles?.filter(fits) ?? [];
  const kinds = useVehicleKinds('by code').filter(fits);
  const choices: ChosenVehicle[] = registered.length || isForOthers || none ? registered : kinds;

  const last = useChosenVehicle(choices);
  const lastKey = last && vehicleKey(last);
  const [lastBefore] = useState(() => useLastChoices.getState().vehicle);
  // One that was registered on the way is meant.
  const offered = startsWithLast || (value === null && lastKey !== lastBefore) ? last : undefined;
  const isKnown = !served.isLoading && !served.isLoadingError;
  const isOffered = !!value && choices.some((choice) => vehicleKey(choice) === vehicleKey(value));
  const correct = useEffectEvent(() => {
    if (isKnown && !isOffered && (value || offered)) onChange((!value && offered) || null);
  });
  useEffect(() => correct(), [isKnown, isOffered, lastKey]);

  const owner = isForOthers || drivesForOwner(user) ? registered[0]?.CarOwnerName : null;
  const label = t('order_service:vehicle');
  const options = choices.map(vehicleOption);
  const chosen = isOffered ? options.find((option) => option.value === value.Id) : null;
  const choice = {
    required: !isOptional,
    data: options,
    selected: chosen?.value,
    onChange(id: number) {
      const vehicle = choices.find(({ Id }) => Id === id)!;
      chooseVehicle(vehicle);
      onChange(vehicle);
    },
  };
  const list = (
    <>
      {!!owner && (
        <Text style={sharedStyles.mediumSemiBoldText}>
          {t('profile:owner')}: {owner}
        </Text>
      )}
      <Heading>{t(choices === kinds ? 'vehicle:vehicle_type' : 'vehicle:select_vehicle')}</Heading>
      {choices.length < SEARCHED_FROM ? (
        <OptionList label={label} {...choice} />
      ) : (
        <SelectField
          title={label}
          sheetTitle={t('vehicle:select_vehicle')}
          // Of a fleet many have the same name.
          shown={chosen ? [chosen.label, chosen.description].filter(Boolean).join(', ') : undefined}
          {...choice}
        />
      )}
    </>
  );
  const own = choices.length ? list : none;
  const step = isForOthers ? (
    <>
      <Heading>{t('vehicle:find')}</Heading>
      <CustomerPhoneField label={t('vehicle:owner_phone')} search={search} />
      {!!vehicles && (registered.length ? list : <RegisterVehicle customerPhone={search.customerPhone} />)}
    </>
  ) : (
    // A guest has none of his own: he is asked for the kind.
    <Loaded slim from={served} empty={own}>
      {() => own}
    </Loaded>
  );
  return (
    <Loaded slim from={driven} empty={step}>
      {() => driven.isMissing && <Notice icon="car-off" text={t('vehicle:not_assigned')} />}
    </Loaded>
  );
}
