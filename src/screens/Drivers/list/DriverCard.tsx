/*
 * Shows one driver as a card: picture, name and phone, buttons to remove and edit him, and ways to
 * call him or open his trips. Customers also get a row with his car, which is looked up among the
 * user's vehicles. Most actions go straight to another screen or to the dialler; removal is only
 * reported to the parent, which asks first.
 */
import { StyleSheet, View } from 'react-native';
import { useVehicles } from '#/api/vehicles';
import { NeutralButton, PositiveButton } from '#/components/basics/Button';
import { COLOR_GRAY, COLOR_GRAY_100, COLOR_GREEN, COLOR_PRIMARY, COLOR_WHITE } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { IconButton } from '#/components/basics/IconButton';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { DriverPicture } from '#/components/choices/DriverOptions';
import { openDriverTrips } from '#/components/page/openDriverTrips';
import { dial } from '#/device/dialler';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import { driverName, type DriverRecord } from '#/records/drivers';
import { isCustomer } from '#/records/roles';
import { namesAmong } from '#/records/vehicles';
import { useUserIs } from '#/state/session';
import { drivenBy } from '../cars/links';

interface Props {
  driver: DriverRecord;
  /**
   * Only tells the parent whom to remove. Drivers keeps him in its state and shows the question;
   * nothing is deleted from here.
   */
  onDelete: (driver: DriverRecord) => void;
}

/** A driver with his car, and what the owner can do with him. */
export function DriverCard({ driver, onDelete }: Props) {
  const { t } = useTexts();
  // Decides about cars: for anybody else the picture can't be pressed and the row with the car is
  // left out, so assign can't be reached from this card.
  const forCustomer = useUserIs(isCustomer);
  // Runs once for every card in the list, so it does not ask for fresh data. The list screen makes
  // the same call once with fresh set for customers.
  const { vehicles } = useVehicles({ fresh: false });
  // The vehicles may not be there yet, so a missing vehicle has two meanings, which the row with
  // the car tells apart. With a match it shows the car's name, with vehicles but no match the text
  // for assigning one, and without vehicles a neutral title.
  const vehicle = drivenBy(driver, vehicles);
  const { Phone, IsLocationSharing } = driver;
  // Goes into the labels of the card and its buttons as well, because the same buttons appear on
  // every card and a screen reader could not tell them apart otherwise.
  const name = driverName(driver);
  // Shared by the picture and the row with the car, and passes the whole record, not just the id.
  const assign = () => navigate('AssignVehicleToDriver', { driver });
  // Both places that call this are disabled while there is no phone, so an empty number never gets
  // from here to the dialler. The line then shows '---' instead.
  const call = () => dial(Phone);
  return (
    <View role="group" aria-label={name} style={[sharedStyles.card, styles.card]}>
      <View style={styles.top}>
        <Touchable aria-label={`${t('driver:assign_vehicle')}: ${name}`} disabled={!forCustomer} onPress={assign}>
          <DriverPicture driver={driver} size={60} />
          {IsLocationSharing && (
            <View
              role="img"
              aria-label={t({ en: 'Shares his location', bn: 'লোকেশন শেয়ার করছেন' })}
              style={styles.dot}
            />
          )}
        </Touchable>
        <View style={[sharedStyles.flex, { marginLeft: CONTENT_SPACING }]}>
          <Text style={sharedStyles.largeBoldText}>{name}</Text>
          <Touchable disabled={!Phone} onPress={call} style={styles.line}>
            <Icon name="phone" size={16} color={COLOR_GRAY} />
            <Text style={[sharedStyles.subText, sharedStyles.flex]}>{Phone || '---'}</Text>
          </Touchable>
        </View>
        <IconButton
          icon="delete"
          label={`${t('ui:delete')}: ${name}`}
          disc={COLOR_GRAY_100}
          onPress={() => onDelete(driver)}
        />
        <IconButton
          icon="square-edit-outline"
          label={`${t('profile:edit')}: ${name}`}
          disc={COLOR_GRAY_100}
          onPress={() => navigate('DriverAdd', { driver })}
        />
      </View>
      {forCustomer && (
        <Touchable onPress={assign} style={[styles.line, styles.car]}>
          <Icon name="car" size={20} color={COLOR_PRIMARY} />
          <Text style={[sharedStyles.defaultSemiBoldText, sharedStyles.flex]}>
            {vehicle ? namesAmong(vehicles)(vehicle) : t(vehicles ? 'vehicle:assign' : 'vehicle:nav_title')}
          </Text>
          <Icon name="chevron-right" size={20} color={COLOR_GRAY} />
        </Touchable>
      )}
      <View style={styles.buttons}>
        <NeutralButton icon="phone" text={t('driver_add:call')} of={name} disabled={!Phone} onPress={call} />
        <PositiveButton icon="car" text={t('driver:view_trips')} of={name} onPress={() => openDriverTrips(driver)} />
      </View>
    </View>
  );
}

/**
 * The dot is positioned absolutely, so it lies over the top right corner of the picture and takes
 * no room in the layout. The row with the car combines line and car: the first gives direction and
 * minimum height, the second the padding and the grey rounded ground.
 */
const styles = StyleSheet.create({
  card: { padding: CONTENT_SPACING, gap: CONTENT_SPACING },
  top: { flexDirection: 'row', alignItems: 'flex-start' },
  dot: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 16,
    height: 16,
    borderWidth: 2,
    borderColor: COLOR_WHITE,
    borderRadius: RADIUS.round,
    backgroundColor: COLOR_GREEN,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: CONTENT_SPACING / 2, minHeight: 44 },
  car: { paddingHorizontal: CONTENT_SPACING, borderRadius: RADIUS.round, backgroundColor: COLOR_GRAY_100 },
  buttons: { flexDirection: 'row', gap: CONTENT_SPACING },
});
