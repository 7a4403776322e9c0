import { Image, View } from 'react-native';
import type { useServedDrivers } from '#/api/customers';
import { AddButton } from '#/components/basics/AddButton';
import { imageRegistry } from '#/components/basics/images';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Loaded } from '#/components/page/Loaded';
import { useTexts } from '#/i18n/texts';
import { driverName, type DriverRecord } from '#/records/drivers';
import { Avatar, OptionList, type OptionItem } from './OptionList';

const drivers = imageRegistry.home_screen.drivers;
const noPicture = require('../../../assets/images/map_marker/driver_tracker.png');

export const DriverPicture = ({ driver, size }: { driver: Pick<DriverRecord, 'ImageUrl'>; size: number }) => (
  <Avatar size={size} source={driver.ImageUrl ? { uri: driver.ImageUrl } : noPicture} />
);

/** A driver, to choose among others. */
export const driverOption = (driver: DriverRecord): OptionItem<number> => ({
  value: driver.Id,
  label: driverName(driver),
  description: driver.Phone || '---',
  picture: <DriverPicture size={50} driver={driver} />,
});

interface Props {
  from: ReturnType<typeof useServedDrivers>;
  /** Who is picked already; without it a press leads on. */
  selected?: number | null;
  onPick: (driver: DriverRecord) => void;
  /** Leads to the form for a new driver. Nobody adds one for a customer. */
  onAdd?: () => void;
}

/** The drivers among whom one is picked. */
export function DriverOptions({ from, selected, onPick, onAdd }: Props) {
  const { t } = useTexts();
  const { drivers = [] } = from;
  return (
    <Loaded from={from}>
      {() =>
        drivers.length ? (
          <OptionList
            required
            label={t('driver:title')}
            data={drivers.map(driverOption)}
            selected={selected}
            leads={selected === undefined}
            onChange={(id) => onPick(drivers.find(({ Id }) => Id === id)!)}
          />
        ) : (
          <NoDrivers onAdd={onAdd} />
        )
      }
    </Loaded>
  );
}

/** What stands in the place of drivers, and the way to the first. */
export function NoDrivers({ onAdd }: Pick<Props, 'onAdd'>) {
  const { t } = useTexts();
  return (
    <View style={{ alignItems: 'center', gap: CONTENT_SPACING, paddingVertical: 3 * CONTENT_SPACING }}>
      <Image source={drivers} style={{ width: 100, height: 80, resizeMode: 'contain' }} />
      <Text style={[sharedStyles.mediumText, sharedStyles.centeredText]}>
        {t(onAdd ? 'driver:empty' : { en: 'This customer has no driver', bn: 'এই কাস্টমারের কোনো ড্রাইভার নেই' })}
      </Text>
      {onAdd && <AddButton text={t('driver_add:title')} onPress={onAdd} />}
    </View>
  );
}
