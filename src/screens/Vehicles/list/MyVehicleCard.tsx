/*
 * Draws one of the user's vehicles as a card with its picture, its buttons, whatever is due and
 * shortcuts to services. Role and vehicle type decide what appears: a driver for an owner gets no
 * action buttons, only customers can open the driver screen, the calendar or refuelling, and a
 * bike gets one servicing shortcut in place of cleaning and engine. Most presses navigate from
 * here, while the QR code and deletion are handed to the parent.
 */
import { Image, StyleSheet, View } from 'react-native';
import { COLOR_GRAY_100, COLOR_PRIMARY } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { IconButton } from '#/components/basics/IconButton';
import { storeImage } from '#/components/basics/images';
import { Shortcut } from '#/components/basics/Shortcut';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { TodoDot, toComplete } from '#/components/basics/TodoDot';
import { Touchable } from '#/components/basics/Touchable';
import { VehiclePicture } from '#/components/media/VehiclePicture';
import { openService } from '#/components/page/openService';
import { useTexts } from '#/i18n/texts';
import { navigate, open } from '#/navigation';
import { yearRoute } from '#/navigation/services';
import { drivesForOwner, isCustomer } from '#/records/roles';
import { serviceIds } from '#/records/services';
import { vehicleTypes, type VehicleRecord } from '#/records/vehicles';
import { setOrderData } from '#/state/lastChoices';
import { useUserIs } from '#/state/session';
import { dueText } from '../dueText';

interface Props {
  vehicle: VehicleRecord;
  /** What it is called among the others. */
  name: string;
  /**
   * The card merely tells which vehicle was meant; showing the code is up to the parent.
   */
  onQrCode: (vehicle: VehicleRecord) => void;
  /**
   * Called on the first press, without a question asked here, so any confirmation has to come from
   * the parent.
   */
  onDelete: (vehicle: VehicleRecord) => void;
}

export function MyVehicleCard({ vehicle, name, onQrCode, onDelete }: Props) {
  const { t, isBn } = useTexts();
  // Governs the picture and the name, which stay visible but can't be pressed by others, and the
  // calendar and fuel shortcuts, which vanish for them.
  const forCustomer = useUserIs(isCustomer);
  // Hides the whole column of action buttons, and the picture then takes the full width.
  const isForOwner = useUserIs(drivesForOwner);
  // A bike has no health button and no fuel shortcut, here as in the history header, where its
  // contact buttons are left out.
  const isBike = vehicle.VehicleType === vehicleTypes.bike;
  /** Every card has the same buttons. */
  const own = (text: string) => `${text}: ${name}`;
  // Without a health profile the button's label also gets the toComplete text, because the dot
  // that marks it can only be seen.
  const health = t('health_profile:title');
  // Without a due text the pill that calls openDue isn't drawn.
  const due = dueText(vehicle, isBn);
  // Shared by the picture and the name, which both lead to the driver of this vehicle.
  const showDriver = () => navigate('AssignDriverToVehicle', { vehicle });

  /** Its open order, or else the way to order it. */
  function openDue() {
    // An open request goes before the service. With a reqId of 55 and an Id of 12 the status of
    // order 55 opens; with the Id alone service 12 opens, ready to be ordered for this vehicle;
    // with neither a press does nothing.
    const { TopServiceId: Id, TopServiceRequestId: reqId } = vehicle;
    // Renames the vehicle's own fields to those of a service, so that openService gets a name
    // along with the id.
    const names = { ServiceName: vehicle.TopServiceRequestName, EnglishName: vehicle.TopServiceRequestEnglishName };
    if (reqId) navigate('OrderStatus', { reqId });
    else if (Id) openService('vehicle', { Id, ...names }, { vehicle });
  }
  // The route type lists the three screens that can be opened this way, so a shortcut to another
  // service screen has to be added here first.
  function order(route: 'InteriorCleaningService' | 'EngineService' | 'ServiceDetails_Screen', id: number) {
    // Stored before navigating, so that the choice is already in place when the service screen
    // first renders. The vehicle goes along in the route as well.
    setOrderData({ vehicle });
    navigate(route, { id, vehicle });
  }
  return (
    <View role="group" aria-label={name} style={[sharedStyles.card, styles.card]}>
      <View style={styles.top}>
        <Touchable
          aria-label={own(t('vehicle:details'))}
          disabled={!forCustomer}
          onPress={showDriver}
          style={sharedStyles.flex}
        >
          <VehiclePicture vehicle={vehicle} style={styles.photo} />
        </Touchable>
        {!isForOwner && (
          <View style={styles.actions}>
            <IconButton
              icon="qrcode"
              label={own(t('vehicle:qr_code'))}
              onPress={() => onQrCode(vehicle)}
              style={styles.action}
            />
            {!isBike && (
              <IconButton
                icon="heart-pulse"
                label={own(vehicle.HasHealthProfile ? health : `${health}, ${t(toComplete)}`)}
                onPress={() => navigate('HealthProfile', { id: vehicle.Id })}
                style={styles.action}
              >
                {!vehicle.HasHealthProfile && <TodoDot style={styles.mark} />}
              </IconButton>
            )}
            <IconButton
              icon="square-edit-outline"
              label={own(t('profile:edit'))}
              onPress={() => navigate('VehicleForms', { vehicle })}
              style={styles.action}
            />
            <IconButton
              icon="delete"
              label={own(t('ui:delete'))}
              onPress={() => onDelete(vehicle)}
              style={styles.action}
            />
          </View>
        )}
      </View>
      <Touchable disabled={!forCustomer} onPress={showDriver} style={styles.name}>
        <Text style={sharedStyles.largeBoldText}>{name}</Text>
      </Touchable>
      {due && (
        <Touchable aria-label={own(due)} onPress={openDue} style={styles.due}>
          <View style={styles.dot} />
          <Text style={[sharedStyles.defaultSemiBoldText, sharedStyles.flex]}>{due}</Text>
          <Icon name="chevron-right" size={20} />
        </Touchable>
      )}
      <View style={styles.shortcuts}>
        {forCustomer && (
          <Shortcut
            picture={<ServicePicture of="calendar" />}
            text={t('vezizIdid:calendar')}
            of={name}
            onPress={() => open(yearRoute(vehicle))}
          />
        )}
        {forCustomer && !isBike && (
          <Shortcut
            picture={<ServicePicture of="fuel" />}
            text={t('vezizIdid:refuel')}
            of={name}
            onPress={() => navigate('VerifiedFuel', { id: serviceIds.refuel })}
          />
        )}
        {isBike ? (
          <Shortcut
            picture={<ServicePicture of="bike" />}
            text={t('vehicle:servicing')}
            of={name}
            onPress={() => order('ServiceDetails_Screen', serviceIds.bikeServicing)}
          />
        ) : (
          <>
            <Shortcut
              picture={<ServicePicture of="cleaning" />}
              text={t('vezizIdid:cleaning')}
              of={name}
              onPress={() => order('InteriorCleaningService', serviceIds.interiorCleaning)}
            />
            <Shortcut
              picture={<ServicePicture of="engine" />}
              text={t('vezizIdid:servicing')}
              of={name}
              onPress={() => order('EngineService', serviceIds.engineServicing)}
            />
          </>
        )}
      </View>
    </View>
  );
}

/**
 * The name becomes part of the file name: 'fuel' loads images/services/shortcut_fuel.png. As the
 * type is a plain string, a misspelt name compiles and shows no picture.
 */
const ServicePicture = ({ of }: { of: string }) => (
  <Image source={{ uri: storeImage(`images/services/shortcut_${of}.png`) }} style={styles.image} />
);

/**
 * The side of a round action button. The column's width and the photo's height are both worked out
 * from it, so change it here and not in the styles.
 */
const ACTION = 48;
/**
 * Half the usual spacing, used between the parts of the card and between the buttons alike.
 */
const GAP = CONTENT_SPACING / 2;

/**
 * The action column is exactly two buttons and one gap wide, so four buttons wrap into two rows,
 * and a bike's three do too. The photo is as high as those two rows: with a GAP of 8 both measures
 * would be 2 * 48 + 8 = 104. The name's negative margin takes back its vertical padding, which
 * enlarges the area to press without pushing its neighbours away.
 */
const styles = StyleSheet.create({
  card: { padding: CONTENT_SPACING, gap: GAP },
  top: { flexDirection: 'row', gap: CONTENT_SPACING },
  photo: { width: '100%', height: 2 * ACTION + GAP, borderRadius: RADIUS.control },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP, width: 2 * ACTION + GAP },
  action: { width: ACTION, height: ACTION, borderRadius: RADIUS.round, backgroundColor: COLOR_GRAY_100 },
  mark: { position: 'absolute', top: 8, right: 8 },
  /** A thumb's room reaches into the gaps around it. */
  name: { minHeight: 44, justifyContent: 'center', paddingVertical: GAP, marginVertical: -GAP },
  due: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: GAP,
    minHeight: 44,
    paddingHorizontal: CONTENT_SPACING,
    borderRadius: RADIUS.round,
    backgroundColor: COLOR_GRAY_100,
  },
  dot: { width: 8, height: 8, borderRadius: RADIUS.round, backgroundColor: COLOR_PRIMARY },
  shortcuts: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
  image: { width: 30, height: 30, resizeMode: 'contain' },
});
