import { Image, View } from 'react-native';
import type { useServedDrivers } from '#/api/customers';
import { AddButton } from '#/components/basics/AddButton';
import { imageRegistry } from '#/components/basics/images';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Loaded } from '#/components/page/Loaded';
import { useTexts } from '#/i18n/texts';
import type { DriverRecord } from '#/records/drivers';
import { Avatar, OptionList, type OptionItem } from './OptionList';

const noPicture = imageRegistry.home_screen.drivers;

/** A driver, to choose among others. */
export const driverOption = ({ Id, Name, Phone, ImageUrl }: DriverRecord): OptionItem<number> => ({
  value: Id,
  label: Name || Phone,
  description: Phone || '---',
  picture: <Avatar size={50} source={ImageUrl ? { uri: ImageUrl } : noPicture} />,
});

interface Props {
  from: ReturnType<typeof useServedDrivers>;
  selected?: number | null;
  onPick: (driver: DriverRecord) => void;
  /** Leads to the form for a new driver. Nobody adds one for a customer. */
  onAdd?: () => void;
}

/** The drivers among whom one is picked. */
export function DriverOptions({ from, selected = null, onPick, onAdd }: Props) {
  const { t } = useTexts();
  const { drivers = [] } = from;
  return (
    <Loaded from={from}>
      {() =>
        drivers.length ? (
          <OptionList
            label={t('driver:title')}
            data={drivers.map(driverOption)}
            selected={selected}
            onChange={(id) => onPick(drivers.find(({ Id }) => Id === id)!)}
          />
        ) : (
          <View style={{ alignItems: 'center', gap: CONTENT_SPACING, paddingVertical: 3 * CONTENT_SPACING }}>
            <Image source={noPicture} style={{ width: 100, height: 80, resizeMode: 'contain' }} />
            <Text style={[sharedStyles.mediumText, sharedStyles.centeredText]}>
              {t(onAdd ? 'driver:empty' : { en: 'This customer has no driver', bn: 'এই গ্রাহকের কোন ড্রাইভার নেই' })}
            </Text>
            {onAdd && <AddButton text={t('driver_add:title')} onPress={onAdd} />}
          </View>
        )
      }
    </Loaded>
  );
}
