/*
 * Draws the delivery questions of an order and passes each reply on through answer; nothing is
 * stored here. deliveryQuestions decides from the params and the chosen delivery what is to be
 * asked. The page narrows that further for staff, and for a customer whose own technician does the
 * work. When it mounts, it marks itself as seen in the answers and calls onOpen.
 */
import { useEffect, useEffectEvent } from 'react';
import { useIsServing } from '#/api/customers';
import { Heading } from '#/components/basics/Heading';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { AddressPicker } from '#/components/choices/AddressPicker';
import { OptionTiles } from '#/components/choices/OptionTiles';
import { OptionToggleCard } from '#/components/choices/OptionToggleCard';
import { SelectField } from '#/components/choices/SelectField';
import { TextField } from '#/components/fields/TextField';
import { useTexts } from '#/i18n/texts';
import type { OrderScreenParams } from '#/navigation/params/services';
import { deliveryTypes } from '#/records/orders';
import type { Form } from '#/state/form';
import { useAuth } from '#/state/session';
import { deliveryQuestions, isAtHomeOnly, places } from './delivery';
import { GarageField } from './GarageField';
import type { contacts, OrderAnswers } from './orderRequest';

const { savedAddress, position, typedAddress } = deliveryTypes;

/**
 * What GarageField takes besides params is derived from its signature and handed through as
 * forGarage, so a prop added there is demanded of this page's caller too.
 */
interface Props extends Form<OrderAnswers>, Omit<Parameters<typeof GarageField>[0], 'params'> {
  params: OrderScreenParams;
  contacts: typeof contacts;
  onOpen: () => void;
}

/** Where the service is delivered, by whom, and whom to call about it. */
export function DeliveryPage({ params, answers, answer, contacts, onOpen, ...forGarage }: Props) {
  const { t } = useTexts();
  const isServing = useIsServing();
  // Who does their own cars, and where they are, says nothing of the customer whom staff serve.
  const technician = useAuth(({ userInfo }) => (isServing ? null : userInfo?.MySPInfo));
  const { delivery, ownTechnician } = answers;
  // Worked out anew on each render, because it depends on the chosen delivery as well as on the
  // params: another tile may bring other questions.
  const asked = deliveryQuestions(params, delivery);
  // Staff get the list without position. If savedAddress and position were asked, they would be
  // left with one place, and the tiles, which need at least two, would not be drawn.
  const offered = asked.places.filter((place) => !isServing || place !== position);

  // An effect event reads the latest answer and onOpen without being a dependency, so the effect
  // need not run again when either changes. OrderForm passes coupon.ask as onOpen, so mounting
  // this page is what sets that off.
  const begin = useEffectEvent(() => {
    answer({ isDeliverySeen: true });
    onOpen();
  });
  useEffect(() => begin(), []);

  // Choosing one's own technician folds away place, garage and address, except where isAtHomeOnly
  // holds: then they stay beside the ticked card. The address picker needs both savedAddress and a
  // place to be asked, whereas the typed address hangs on delivery alone.
  return (
    <>
      {(asked.places.length > 0 || asked.garage) && <Heading>{t('service:delivery')}</Heading>}
      {asked.technician && !!technician?.Id && (
        <>
          <OptionToggleCard
            label={`${t('garage:my_technician')} (${technician.Name})`}
            checked={ownTechnician}
            onChange={(own) => answer({ ownTechnician: own })}
          />
          {!ownTechnician && <Text style={[sharedStyles.subText, sharedStyles.centeredText]}>{t('ui:or')}</Text>}
        </>
      )}
      {(!ownTechnician || isAtHomeOnly(params)) && (
        <>
          {offered.length > 1 && (
            <OptionTiles
              label={t('service:delivery')}
              data={offered.map((place) => ({
                value: place,
                label: t(places[place].label),
                icon: places[place].icon,
              }))}
              selected={delivery}
              onChange={(place) => answer({ delivery: place })}
            />
          )}
          {asked.garage && <GarageField params={params} {...forGarage} />}
          {asked.places.length > 0 && delivery === savedAddress && <HomeAddress answers={answers} answer={answer} />}
          {delivery === typedAddress && (
            <TextField
              multiline
              required
              label={t('edit_profile:address')}
              placeholder="Ex. House 1, Road 5, Uttara, Dhaka"
              value={answers.typedAddress}
              onChangeText={(text) => answer({ typedAddress: text })}
            />
          )}
        </>
      )}
      <OptionToggleCard
        label={t({
          en: 'No need to call me to confirm order',
          bn: 'অর্ডার কনফার্মেশনের জন্য কল করার প্রয়োজন নেই',
        })}
        checked={answers.noCall}
        onChange={(noCall) => answer({ noCall })}
      />
      {contacts.length > 0 && (
        <SelectField
          title={t({
            en: 'Whom should we call while service delivery?',
            bn: 'সার্ভিস ডেলিভারির সময় প্রয়োজনে কাকে তোরভানা থেকে কল করা যাবে?',
          })}
          data={contacts.map(({ value, label }) => ({ value, label: t(label) }))}
          selected={answers.contact}
          onChange={(contact) => answer({ contact })}
        />
      )}
    </>
  );
}

/**
 * OrderForm uses this too, on its first page, when the order has no delivery page. Both uses write
 * the same address answer.
 */
export function HomeAddress({ answers, answer }: Form<OrderAnswers>) {
  const { t } = useTexts();
  return (
    <AddressPicker
      required
      label={t('addressEdit:title')}
      selectedAddress={answers.address}
      selectAddress={(address) => answer({ address })}
    />
  );
}
