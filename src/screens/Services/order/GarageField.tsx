import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { useGarages, whoDoes } from '#/api/garages';
import { Tabs } from '#/components/choices/Tabs';
import { PickField } from '#/components/fields/PickField';
import { GarageRow } from '#/components/lists/GarageRow';
import { LoadedList } from '#/components/lists/LoadedList';
import { Notice } from '#/components/page/Notice';
import { TitledOverlay } from '#/components/page/TitledModal';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import type { OrderScreenParams } from '#/navigation/params/services';
import type { GarageInfo } from '#/records/garages';
import { serviceName } from '#/records/services';
import type { ChosenVehicle } from '#/records/vehicles';

const tiers = [
  { value: 1, label: 'garage:torvana_digital' },
  { value: 2, label: 'garage:otherGarages' },
] as const;

interface Props {
  params: OrderScreenParams;
  vehicle: ChosenVehicle | undefined;
  garage: GarageInfo | null | undefined;
  /** What the order costs in a garage with that price of its own. */
  priceIn: (garagePrice: number | null | undefined) => number | undefined;
  isLoading: boolean;
}

/** The garage that does the service. Each is looked at in its profile, where it is chosen. */
export function GarageField({ params, vehicle, garage, priceIn, isLoading }: Props) {
  const { t } = useTexts();
  const isFocused = useIsFocused();
  const { garageInfo, chosenGarage } = params;
  /** What was chosen when the list was opened: it has done its part once that is another. */
  const [opened, setOpened] = useState<{ for: GarageInfo | undefined }>();
  return (
    <>
      <PickField
        title={t('garage:title')}
        value={garage?.label ?? ''}
        placeholder={t('garage:select')}
        disabled={!!garageInfo}
        isLoading={isLoading}
        onPress={() => setOpened({ for: chosenGarage })}
      />
      <TitledOverlay
        light
        place="bottom"
        title={t('garage:select')}
        visibility={isFocused && !!opened && opened.for === chosenGarage}
        onRequestClose={() => setOpened(undefined)}
      >
        <GarageList params={params} vehicle={vehicle} priceIn={priceIn} />
      </TitledOverlay>
    </>
  );
}

/** The garages that can do the service, one tier at a time. */
function GarageList({ params, vehicle, priceIn }: Pick<Props, 'params' | 'vehicle' | 'priceIn'>) {
  const { t } = useTexts();
  const [tier, setTier] = useState<(typeof tiers)[number]['value']>(1);
  const found = useGarages(whoDoes({ ...params, vehicle }, tier === 1));
  return (
    <>
      <Tabs tabs={tiers} selected={tier} onChange={setTier} />
      <LoadedList
        key={tier}
        from={found}
        rows={found.garages}
        keyOf={({ value }) => value}
        empty={<Notice icon="office-building-outline" text={t('garage:garage_not_found')} />}
        // The sheet stays as high as it is, whatever is in it.
        style={{ height: 600, flexShrink: 1 }}
        contentContainerStyle={{ padding: 0 }}
        gap={0}
      >
        {(garage, index) => {
          const price = priceIn(garage.GarageSpecificServicePrice) ?? null;
          return (
            <GarageRow
              garage={garage}
              price={price}
              shaded={index % 2 === 1}
              onPress={() =>
                navigate('garageProile', {
                  id: garage.value,
                  title: garage.label,
                  forOrder: { serviceName: t(serviceName(params.service)), price },
                })
              }
            />
          );
        }}
      </LoadedList>
    </>
  );
}
