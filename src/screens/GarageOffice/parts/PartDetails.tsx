/*
 * Reads one offer and shows its pictures, price, warranty and facts, with actions and supplier
 * details for garage staff and the contact centre. The route's parameters say which offer is read
 * and how it was opened, and they travel on to the actions and to the price dialog. Without a job
 * card there is no such dialog. With one, a footer button opens it for a part that is new to the
 * card, while a part that brings its price from the card starts with it open. Deleting an offer
 * closes the page once it has succeeded.
 */
import { useState, type ReactNode } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { isRefusal, readNow, useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { useSend } from '#/api/useSend';
import { PositiveButton } from '#/components/basics/Button';
import { COLOR_GRAY_100, COLOR_PRIMARY, COLOR_RED } from '#/components/basics/colors';
import { Heading } from '#/components/basics/Heading';
import { Icon } from '#/components/basics/Icon';
import { IconButton } from '#/components/basics/IconButton';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { Carousel } from '#/components/lists/Carousel';
import { Facts } from '#/components/lists/Facts';
import { PartPicture } from '#/components/media/PartPicture';
import { AlertDialog } from '#/components/page/AlertDialog';
import { Footer } from '#/components/page/Footer';
import { Loaded } from '#/components/page/Loaded';
import { Notice } from '#/components/page/Notice';
import { dial } from '#/device/dialler';
import { openDirections } from '#/device/links';
import { taka } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { usePage, useParams } from '#/navigation';
import type { PartDetailsParams } from '#/navigation/params/garageOffice';
import { ownGarage } from '#/records/garages';
import { itemWarrantyEnd } from '#/records/jobCardMoney';
import { isContactCentre, isCustomer, worksForGarage } from '#/records/roles';
import { partMaker, partModel, warrantyText, type PartsPriceRecord } from '#/records/stock';
import { useAuth, useUserIs } from '#/state/session';
import { showToast } from '#/state/toast';
import { AddToCard } from './AddToCard';
import { usePartEditor } from './usePartEditor';

/** All that is known of an offer; its garage keeps it up to date here, and puts it on a job card. */
export default function PartDetails() {
  const { t } = useTexts();
  const opened = useParams('productDetails');
  const { Id, PartsPriceId, ServiceProviderId } = opened;
  const own = useAuth(({ userInfo }) => ownGarage(userInfo));
  // An offer that was opened without a provider is looked for in the user's own garage.
  const read = useRead(ApiEndpoints.GET_PRODUCT_DETAILS, {
    ServiceProviderId: ServiceProviderId ?? own,
    Id,
    PartsPriceId,
  });
  // One notice serves both a refused request and an empty answer.
  const none = <Notice icon="alert-circle-outline" text={t('garage:noDetails')} />;
  return (
    <Loaded from={read} refused={none} empty={none}>
      {({ SPPartsPriceResult: part }) => part && <Details part={part} opened={opened} />}
    </Loaded>
  );
}

interface Props {
  part: PartsPriceRecord;
  opened: PartDetailsParams;
}

/**
 * The price shown follows the same order as the warranty: what was agreed comes first, then Price
 * for a customer and SupplierPrice for everybody else.
 */
function Details({ part, opened }: Props) {
  const { t } = useTexts();
  const { jobCardId, PricefromCard, orderDate, agreed } = opened;
  const forCustomer = useUserIs(isCustomer);
  // This is no mere opposite of forCustomer: a user who is neither sees the supplier's price, but
  // no actions and no supplier details.
  const knowsTrade = useUserIs((user) => worksForGarage(user) || isContactCentre(user));
  // Both are needed: with a card but no price from it, the dialog stays closed until the footer
  // button is pressed.
  const [isPricing, setPricing] = useState(!!jobCardId && !!PricefromCard);
  // Agreed months win, even 0, since ?? passes over only null and undefined. Without them a
  // customer reads 12 for any warranty the part has: 24 months, or 3, are shown to him as 12 and
  // to others as they are. A part without a warranty has none for him either.
  const months = agreed?.months ?? (forCustomer && part.WarrentyInMonth ? 12 : part.WarrentyInMonth);
  // The double negation turns 0 months into false, which React doesn't draw; a plain 0 would
  // appear as a digit behind the warranty text.
  const end = !!months && itemWarrantyEnd(orderDate, months);
  // The translated labels are the keys, so two that read alike in some language would merge into
  // one fact. A package size of 5 with the unit name Litre reads "5 Litre Per Unit".
  const facts = {
    [t('garage:model')]: partModel(part),
    [t('garage:pakage_size')]:
      part.PackageSizeInUnit && `${part.PackageSizeInUnit} ${part.PartsUnitTypeName ?? ''} Per Unit`,
    [t('garage:grade')]: part.GradeName,
    [t('garage:condition')]: part.Condition,
    [t('garage:country')]: part.PMCEnglishName,
    [t('garage:count')]: part.StockAvailable,
  };
  return (
    <View style={sharedStyles.mainContainer}>
      <ScrollView contentContainerStyle={styles.page}>
        <Pictures part={part} />
        <View>
          <Heading>{[part.PartsName, partModel(part, ' - ')].filter(Boolean).join(' ')}</Heading>
          {!!partMaker(part) && <Text style={sharedStyles.subText}>{partMaker(part)}</Text>}
          <Text>
            {warrantyText(months)} {end && `(${end})`}
          </Text>
          <Text style={[sharedStyles.textHeading, sharedStyles.textBrand]}>
            {taka(agreed?.price ?? (forCustomer ? part.Price : part.SupplierPrice), '৳ ')}
          </Text>
        </View>
        {knowsTrade && <Actions part={part} opened={opened} />}
        <Facts facts={facts} />
        {knowsTrade && <Trade part={part} />}
      </ScrollView>
      {!!jobCardId && !PricefromCard && (
        <Footer>
          <PositiveButton icon="plus" text={t('jobCard:addParts')} onPress={() => setPricing(true)} />
        </Footer>
      )}
      {!!jobCardId && (
        <AddToCard part={part} opened={opened} visibility={isPricing} onRequestClose={() => setPricing(false)} />
      )}
    </View>
  );
}

/**
 * The carousel is drawn from two pictures on. A missing list counts as none and leaves PartPicture
 * to deal with an undefined address. In the carousel an address is trimmed where it is loaded,
 * while its key stays as it came.
 */
const Pictures = ({ part }: { part: PartsPriceRecord }) =>
  (part.ImageURLs?.length ?? 0) > 1 ? (
    // It keeps its own distance from the edges.
    <View style={{ marginHorizontal: -CONTENT_SPACING }}>
      <Carousel slides={part.ImageURLs!} keyOf={(uri) => uri} ratio={0.5} arrow={COLOR_PRIMARY} hasWayBack>
        {(uri) => <Image source={{ uri: uri.trim() }} style={styles.picture} />}
      </Carousel>
    </View>
  ) : (
    <PartPicture uri={part.ImageURLs?.[0]} style={styles.picture} />
  );

/** What a garage can do with it, and whom it can call. */
function Actions({ part, opened }: Props) {
  const { t } = useTexts();
  const { Id, PartsPriceId, ServiceProviderId, SupplierPhone } = part;
  // The two rights decide which buttons appear, but both call the same edit. For a part opened
  // from a card, editing and deleting are left out, whereas copying is still offered.
  const { canEdit, canCopy, edit } = usePartEditor(part, opened);
  const [isDeleting, setDeleting] = useState(false);
  const page = usePage();
  // Whether the part is gone is found out by reading it again: an answer without it means yes. If
  // that read fails, isRefusal judges by the kind of error, as a deleted part may well be refused,
  // while other failures prove nothing about it.
  const { send, isSending } = useSend(ApiEndpoints.DELETE_SP_PARTS, ['part', Id], {
    isDone: () =>
      readNow(ApiEndpoints.GET_PRODUCT_DETAILS, { Id, ServiceProviderId, PartsPriceId }).then(
        ({ SPPartsPriceResult }) => !SPPartsPriceResult,
        isRefusal,
      ),
  });
  const close = () => setDeleting(false);
  // The question disappears at once, and the delete button shows the progress from then on.
  // Closing the page and the message wait in the callback given to send; placed after the call,
  // they would run before the outcome is known.
  function remove() {
    close();
    send({ Id, ServiceProviderId }, () => {
      page.close();
      showToast(t({ en: 'Deleted successfully', bn: 'ডিলিট হয়েছে' }), 'success');
    });
  }
  return (
    <View style={styles.actions}>
      {canEdit && !opened.PricefromCard && (
        <>
          <IconButton
            icon="pencil"
            disc={COLOR_GRAY_100}
            color={COLOR_PRIMARY}
            label={t('profile:edit')}
            onPress={edit}
          />
          <IconButton
            icon="delete-outline"
            disc={COLOR_GRAY_100}
            color={COLOR_RED}
            label={t('ui:delete')}
            isLoading={isSending}
            onPress={() => setDeleting(true)}
          />
        </>
      )}
      {canCopy && (
        <IconButton
          icon="content-copy"
          disc={COLOR_GRAY_100}
          color={COLOR_PRIMARY}
          label={t({ en: 'Copy into our stock', bn: 'আমাদের স্টকে কপি করুন' })}
          onPress={edit}
        />
      )}
      {!!SupplierPhone && (
        <IconButton
          icon="phone"
          disc={COLOR_GRAY_100}
          color={COLOR_PRIMARY}
          label={t({ en: 'Call the supplier', bn: 'সাপ্লায়ারকে কল করুন' })}
          onPress={() => dial(SupplierPhone)}
        />
      )}
      <AlertDialog
        title={t('alert:confirm_title')}
        message={t({
          en: 'Do you really want to delete this parts?',
          bn: 'আপনি কি এই পার্টস টি সত্যিই ডিলিট করতে চান?',
        })}
        leftButtonText={t('edit_profile:techn_yes')}
        rightButtonText={t('edit_profile:techn_no')}
        pressLeftButton={remove}
        pressRightButton={close}
        visibility={isDeleting}
        onRequestClose={close}
      />
    </View>
  );
}

/** What the customer needn't know: who sells it, where, and how it gets here. */
function Trade({ part }: { part: PartsPriceRecord }) {
  const { t } = useTexts();
  // IsDeliveryAvailable has three states: only a real true or false draws the delivery block, so
  // an unknown one isn't passed off as "no delivery". The charges inside and outside Dhaka each
  // need their own flag besides, so one can appear without the other. Tags are left out when there
  // are none.
  const { Tags, SupplierLatitude, SupplierLongitude, IsDeliveryAvailable } = part;
  // A coordinate of 0 counts as missing, just like null. The distance is still shown then, but
  // can't be tapped, and that is what the non-null assertions in the press handler rely on.
  const canFind = !!SupplierLatitude && !!SupplierLongitude;
  return (
    <>
      {!!Tags?.length && (
        <Block title={t('garage:tags')}>
          <Text>{Tags.map((tag) => tag.trim()).join(', ')}</Text>
        </Block>
      )}
      <Block title={t('garage:availability')}>
        <Touchable
          disabled={!canFind}
          onPress={() => openDirections(SupplierLatitude!, SupplierLongitude!)}
          style={[sharedStyles.flexRow, { gap: 6, minHeight: 44 }]}
        >
          <Icon name="map-marker-outline" color={COLOR_PRIMARY} />
          <Text>{t({ en: part.DistanceKMString ?? '', bn: part.DistanceKMStringBn ?? '' })}</Text>
        </Touchable>
      </Block>
      <Block title={t('garage:supplier_details')}>
        <Facts
          facts={{
            [t('edit_profile:name')]: part.SupplierName,
            [t({ en: 'Business name', bn: 'প্রতিষ্ঠানের নাম' })]: part.SupplierWorkshopName,
            [t('edit_profile:address')]: part.SupplierAddress,
            [t({ en: 'Contact Number', bn: 'যোগাযোগের নম্বর' })]: part.SupplierPhone,
            [t({ en: 'Alternative Contact Number', bn: 'যোগাযোগের বিকল্প নম্বর' })]: part.SupplierAlternatePhone,
          }}
        />
      </Block>
      {typeof IsDeliveryAvailable === 'boolean' && (
        <Block title={t('garage:delivery_method')}>
          <Text>{t(IsDeliveryAvailable ? 'garage:delivery_method1' : 'garage:delivery_method2')}</Text>
          {IsDeliveryAvailable && part.IsDeliveredInDhaka && (
            <Text>
              {t({
                en: `${taka(part.DeliveryChargeInDhaka, 'BDT ')} inside Dhaka (3-12 hours)`,
                bn: `${taka(part.DeliveryChargeInDhaka, '')} টাকার বিনিময়ে ঢাকায় ৩ থেকে ১২ ঘন্টায়`,
              })}
            </Text>
          )}
          {IsDeliveryAvailable && part.IsDeliveredOutSideDhaka && (
            <Text>
              {t({
                en: `${taka(part.DeliveryChargeOutSideDhaka, 'BDT ')} outside Dhaka (12-72 hours)`,
                bn: `${taka(part.DeliveryChargeOutSideDhaka, '')} টাকার বিনিময়ে ঢাকার বাহিরে ১২ থেকে ৭২ ঘন্টায়`,
              })}
            </Text>
          )}
        </Block>
      )}
    </>
  );
}

const Block = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={{ gap: 4 }}>
    <Heading style={sharedStyles.mediumBoldText}>{title}</Heading>
    {children}
  </View>
);

/**
 * Pictures takes back the page's padding with a negative margin, so both have to use the same
 * spacing. An aspect ratio of 2 makes a picture half as high as it is wide, 180 for a width of
 * 360, and "contain" fits it in whole instead of cropping it.
 */
const styles = StyleSheet.create({
  page: { padding: CONTENT_SPACING, gap: CONTENT_SPACING },
  // Their discs begin where the texts do.
  actions: { flexDirection: 'row', gap: CONTENT_SPACING / 2, marginLeft: -7 },
  picture: { width: '100%', aspectRatio: 2, resizeMode: 'contain' },
});
