/*
 * Lets the order form take a vehicle from a list or as typed words; which of the two shows follows
 * from the answers and from how loading the list went. A pick goes both to the form's answers and
 * to the remembered choices, while typed words go to `model` alone. The list can also open by
 * itself, after the `TriesToGoOn` context has become truthy while a vehicle is still to be picked.
 */
import { use, useEffect, useState } from 'react';
import { OptionSheet } from '#/components/choices/OptionSheet';
import { vehicleOption } from '#/components/choices/vehicleOption';
import { TriesToGoOn } from '#/components/fields/missing';
import { PickField } from '#/components/fields/PickField';
import { TextField } from '#/components/fields/TextField';
import { Loaded } from '#/components/page/Loaded';
import { RegisterVehicle } from '#/components/wizard/RegisterVehicle';
import { useTexts } from '#/i18n/texts';
import { namesAmong } from '#/records/vehicles';
import type { Form } from '#/state/form';
import { chooseVehicle } from '#/state/lastChoices';
import type { OrderAnswers } from './orderRequest';
import type { useOrderVehicle } from './useOrderVehicle';

const example = 'Ex. Toyota Allion 2017';
/** In milliseconds: time to read what is missing, before the list covers it. */
const READING = 1000;

type Props = Form<OrderAnswers> &
  ReturnType<typeof useOrderVehicle> & {
    /** It can't be changed any more. */
    isFixed: boolean;
    /** For whom staff order. */
    customerPhone: string;
  };

/** The vehicle that the service is for. Where the list can't be read, the customer describes it in his own words. */
export function VehicleField({ answers, answer, vehicle, choices, isFixed, ...more }: Props) {
  const { isForOthers, isKnown, isLoading, read, error } = more;
  const { t } = useTexts();
  const [isOpen, setOpen] = useState(false);
  const label = t('order_service:vehicle');
  const tries = use(TriesToGoOn);
  const opensItself = !vehicle && choices.length > 0 && !isFixed && !isForOthers;
  // Another value of `tries` starts the wait anew. A vehicle picked within that second makes
  // `opensItself` false, and the cleanup then cancels the timer, so the list doesn't cover an
  // answer already given. Once closed, it stays closed until a dependency changes.
  useEffect(() => {
    if (!opensItself || !tries) return undefined;
    const timer = setTimeout(() => setOpen(true), READING);
    return () => clearTimeout(timer);
  }, [opensItself, tries]);

  const typed = (
    <TextField
      required
      label={label}
      placeholder={example}
      value={answers.model}
      onChangeText={(model) => answer({ model })}
    />
  );
  // After the first typed letter the text field stays even if the list arrives later, so it isn't
  // swapped away in mid-word.
  if (answers.model || (error && !isKnown && !vehicle))
    return (
      <Loaded slim from={read} waiting={typed} without={typed} empty={typed}>
        {() => typed}
      </Loaded>
    );
  // An empty list counts as an answer only once `isKnown` is set; before that, the picker below
  // shows.
  if (isForOthers && isKnown && !choices.length) return <RegisterVehicle customerPhone={more.customerPhone} />;
  return (
    <>
      <PickField
        required
        title={label}
        value={vehicle ? namesAmong(choices)(vehicle) : ''}
        placeholder={example}
        icon="pencil"
        isLoading={isLoading && !vehicle}
        disabled={isFixed || (!choices.length && !isLoading)}
        note={isKnown && !choices.length ? t('vehicle:not_found') : undefined}
        onPress={() => setOpen(true)}
      />
      <OptionSheet
        title={t('order_service:alert_title')}
        data={choices.map(vehicleOption)}
        selected={vehicle?.Id}
        onChange={(id) => {
          // The sheet's options are made from these same `choices`, so the id is found.
          const chosen = choices.find(({ Id }) => Id === id)!;
          chooseVehicle(chosen);
          answer({ vehicle: chosen });
        }}
        visibility={isOpen}
        onRequestClose={() => setOpen(false)}
      />
    </>
  );
}
