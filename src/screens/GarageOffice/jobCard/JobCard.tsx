/*
 * Draws a job card from the one object that useJobCard returns: its rights, items, totals and
 * actions all come from there, and nothing is read a second time here. JobCard puts the close
 * button in the header, with a print button beside it once usePrint hands back a function, and
 * Sheet lays out the services, parts and prices below. Sheet itself keeps just two things, whether
 * a new task is being added and which task is open, and each of them mounts an overlay around a
 * form. Saving goes through card.save in the footer, apart from those forms.
 */
import { Children, useDeferredValue, useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AmountLeft } from '#/components/basics/AmountLeft';
import { NeutralButton, PositiveButton } from '#/components/basics/Button';
import { COLOR_GRAY_400, COLOR_WHITE } from '#/components/basics/colors';
import { Heading } from '#/components/basics/Heading';
import { Icon, type IconName } from '#/components/basics/Icon';
import { IconButton } from '#/components/basics/IconButton';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { FormPage } from '#/components/page/FormPage';
import { HeaderCloseButton } from '#/components/page/HeaderButtons';
import { Loaded } from '#/components/page/Loaded';
import { Notice } from '#/components/page/Notice';
import { TitledOverlay } from '#/components/page/TitledModal';
import { dial } from '#/device/dialler';
import { printHtml } from '#/device/print';
import { BengaliDigits } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { navigate, useParams, useScreen } from '#/navigation';
import { cardStates } from '#/records/jobCardRights';
import type { JobCardTaskItem } from '#/records/jobCards';
import { nationalPhone } from '#/records/phone';
import { isContactCentre } from '#/records/roles';
import { rowId } from '#/state/jobCardDrafts';
import { cardInvoiceHtml } from './cardInvoice';
import { CardStatus } from './CardStatus';
import { CardDay, CardWarranty } from './CardTerms';
import { PartRow, ServiceOrTaskRow } from './ItemRows';
import { PriceBox } from './PriceBox';
import { EditTask, NewTask } from './tasks';
import { useJobCard, type JobCard as Card } from './useJobCard';

/** What is to be done for an order, at which price, and how far that is: for its garage, its customer and the office. */
export default function JobCard() {
  const { t } = useTexts();
  const screen = useScreen();
  const card = useJobCard(useParams('jobCard'));
  const { print, isPrinting } = usePrint(card);
  const printLabel = t('orders:print');
  // A boolean, because print is a new function at each render: as a dependency of the effect below
  // it would set the header options every time.
  const canPrint = !!print;
  // Calls the print of the latest render, so the button in the header doesn't hold on to an older
  // card though the effect hasn't run again.
  const start = useEffectEvent(() => void print?.());
  // The header belongs to the screen and not to what is returned below, so it has to be set from
  // an effect. It is set again when the label, the right to print or the progress changes; the
  // close button is there in each of these cases.
  useEffect(() => {
    screen.setOptions({
      headerRight: () => (
        <>
          {canPrint && (
            <IconButton icon="printer" label={printLabel} color={COLOR_WHITE} isLoading={isPrinting} onPress={start} />
          )}
          <HeaderCloseButton onPress={() => navigate('Home_Screen')} />
        </>
      ),
    });
  }, [screen, printLabel, canPrint, isPrinting]);
  // Sheet is drawn for a card that exists or for somebody who may edit, and so begin one. That is
  // why Sheet has to cope with card.card being empty.
  return (
    <Loaded
      from={card.page}
      empty={<Notice text={t({ en: 'There is no job card yet', bn: 'জব কার্ড এখনও তৈরি হয়নি' })} />}
    >
      {() => (!!card.card || card.canEdit) && <Sheet card={card} />}
    </Loaded>
  );
}

/** The invoice, once all is known that stands on it. */
function usePrint({ reqId, card, order, row, priced, vehicle, isGarage, items, shares }: Card) {
  // Both hooks stand before the early return, as their order must be the same in each render.
  const { isBn } = useTexts();
  const [isPrinting, setPrinting] = useState(false);
  const isVoid = card?.JobStatus === cardStates.cancelled;
  // Without a print function the header shows no button. That is so while the card, the customer's
  // phone or the order's row is missing, and for a cancelled card. A vehicle is waited for just
  // where the order names one: with no VehicleId the invoice goes out without it.
  if (!card || isVoid || !order?.customerPhone || !row || (order.VehicleId && !vehicle)) return { isPrinting };
  // TypeScript doesn't carry the checks above into a function declaration, hence the exclamation
  // marks on order and card. They rest on that return, so it has to go on covering both.
  async function print() {
    setPrinting(true);
    await printHtml(
      cardInvoiceHtml({
        requestId: reqId,
        order: order!,
        // Nobody owes what he hasn't agreed to.
        row: priced,
        created: card!.CreatedDate,
        vehicle: vehicle?.fullName,
        items,
        shares,
        isPlain: isGarage,
        isBn,
      }),
    );
    setPrinting(false);
  }
  return { print, isPrinting };
}

/**
 * Takes precedence over the note that not everything is saved yet, as it names what the saving
 * waits for.
 */
const withoutMonths = {
  en: 'Your garage’s warranty period is still loading. Nothing can be saved without it.',
  bn: 'আপনার গ্যারেজের ওয়ারেন্টির মেয়াদ লোড হচ্ছে। এটি ছাড়া সেভ করা যাবে না।',
};

/** A colleague may have sent the card to its customer meanwhile. */
const notNow = {
  en: 'Your last changes are not on the card: it can’t be changed now.',
  bn: 'আপনার শেষ পরিবর্তনগুলো জব কার্ডে নেই: এটি এখন বদলানো যাবে না।',
};

/**
 * One layout for all who may see the card. What differs hangs on three questions: canEdit for the
 * add buttons and the footer, isMine for a single row, and mayLookIn for opening rows and seeing
 * how prices are split.
 */
function Sheet({ card }: { card: Card }) {
  const { t } = useTexts();
  const { reqId, items, totals, canEdit, commissions, isSaving, user } = card;
  // The overlay with NewTask is mounted only while this is true, so closing it drops what was
  // typed and the next one starts empty.
  const [isAdding, setAdding] = useState(false);
  // The item as it was when its row was pressed. EditTask measures changes against it for as long
  // as it is open.
  const [task, setTask] = useState<JobCardTaskItem | null>(null);
  const closeNew = () => setAdding(false);
  const closeTask = () => setTask(null);
  // Independent of canEdit: the garage or the contact centre can still open a task on a card that
  // is locked, and EditTask then disables its button.
  const mayLookIn = card.isGarage || isContactCentre(user);
  const phone = card.card?.ServiceProviderPhone;
  // A right to the card isn't enough to edit a row, it must also have been added under the user's
  // own phone number. Both numbers go through nationalPhone first, so that the stored strings
  // themselves needn't be equal.
  const isMine = (item: { addedOnCardBy?: string | null }) =>
    canEdit && nationalPhone(item.addedOnCardBy ?? '') === nationalPhone(user?.Phone ?? '');
  // The footer takes the first case that fits. An editable card has its save button, named after
  // whether a card exists yet. Otherwise a new card is offered if one can be begun, and that goes
  // before the note about changes left behind. The call button comes last, for the card's own
  // customer side as isOwn tells it, and needs a phone number.
  return (
    <FormPage
      isFrozen={isSaving}
      footer={
        canEdit ? (
          <View style={[sharedStyles.flex, { gap: CONTENT_SPACING / 2 }]}>
            {(card.isChanged || card.lacksMonths) && (
              <Text role="status" style={[sharedStyles.subText, sharedStyles.centeredText]}>
                {t(card.lacksMonths ? withoutMonths : { en: 'Not everything is saved yet', bn: 'এখনও সবকিছু সেভ হয়নি' })}
              </Text>
            )}
            <View style={sharedStyles.flexRow}>
              <PositiveButton
                text={t(card.card ? 'jobCard:update' : 'jobCard:submit')}
                isLoading={isSaving}
                onPress={card.save}
              />
            </View>
          </View>
        ) : card.beginAnew ? (
          <PositiveButton text={t({ en: 'New job card', bn: 'নতুন জব কার্ড' })} onPress={card.beginAnew} />
        ) : card.isChanged ? (
          <Text role="status" style={[sharedStyles.flex, sharedStyles.subText, sharedStyles.centeredText]}>
            {t(notNow)}
          </Text>
        ) : (
          card.isOwn &&
          !!phone && <NeutralButton icon="phone" text={t('orders:callTechnician')} onPress={() => dial(phone)} />
        )
      }
    >
      <CardStatus card={card} />
      <CardWarranty card={card} />

      <Items
        title={t('jobCard:service')}
        count={items.serviceList.length + items.taskList.length}
        icon="clipboard-text"
      >
        {items.serviceList.map((service) => (
          <ServiceOrTaskRow
            key={service.serviceId}
            item={service}
            reqId={reqId}
            isEditable={isMine(service)}
            onPress={
              mayLookIn
                ? () =>
                    navigate('ServiceDetails_Screen', {
                      serviceName: t({ en: service.englishName, bn: service.serviceName }),
                      id: service.serviceId,
                      fromJobCard: true,
                    })
                : undefined
            }
          />
        ))}
        {items.taskList.map((one) => (
          <ServiceOrTaskRow
            key={`task ${rowId(one)}`}
            item={one}
            reqId={reqId}
            isEditable={isMine(one)}
            onPress={mayLookIn ? () => setTask(one) : undefined}
          />
        ))}
        <PriceBox
          split={totals.services}
          isShared={mayLookIn}
          label={t({ en: 'Total Service Price', bn: 'মোট সার্ভিস প্রাইস' })}
        />
      </Items>
      {canEdit && <Add text={t('jobCard:addService')} onPress={() => setAdding(true)} />}

      <Items title={t('jobCard:parts')} count={items.partsPriceList.length} icon="cart-outline">
        {items.partsPriceList.map((part) => (
          <PartRow
            key={rowId(part)}
            part={part}
            reqId={reqId}
            garage={card.card?.ServiceProviderId}
            commission={commissions.part}
            isEditable={isMine(part)}
            isInside={mayLookIn}
          />
        ))}
        <PriceBox
          split={totals.parts}
          isShared={mayLookIn}
          label={t({ en: 'Total Parts Price', bn: 'মোট পার্টস প্রাইস' })}
        />
      </Items>
      {canEdit && (
        <Add
          text={t('jobCard:addParts')}
          onPress={() => navigate('productSearch', { jobCardId: reqId, commision: commissions.part })}
        />
      )}

      <CardDay card={card} />
      <View role="status" style={{ gap: CONTENT_SPACING / 2 }}>
        <Heading>{t('jobCard:totalPrice')}</Heading>
        <PriceBox
          split={totals.all}
          shares={card.shares}
          isShared={mayLookIn}
          label={t({ en: 'Total Price', bn: 'সর্বমোট' })}
        />
        {card.priced && <AmountLeft isRight order={card.priced} />}
      </View>

      {isAdding && (
        <NewTask card={card} onDone={closeNew}>
          {(form, isBegun) => (
            <TitledOverlay
              visibility
              place="bottom"
              title={t('jobCard:service')}
              isBegun={isBegun}
              onRequestClose={closeNew}
            >
              {form}
            </TitledOverlay>
          )}
        </NewTask>
      )}
      {task && (
        <EditTask card={card} task={task} onDone={closeTask}>
          {(form, isBegun) => (
            <TitledOverlay
              visibility
              place="centre"
              title={t('jobCard:service')}
              isBegun={isBegun}
              onRequestClose={closeTask}
            >
              {form}
            </TitledOverlay>
          )}
        </EditTask>
      )}
    </FormPage>
  );
}

interface ItemsProps {
  title: string;
  /**
   * Given apart from the children, because these also hold a PriceBox, which is no item and
   * mustn't be counted in the heading.
   */
  count: number;
  /** Stands there as long as there are none. */
  icon: IconName;
  /**
   * The rows and then their PriceBox. With a count of 0 none of it is drawn, the sum included: the
   * icon stands there instead.
   */
  children: ReactNode;
}

/** More rows than a screen shows at once. */
const IN_SIGHT = 15;

function Items({ title, count, icon, children }: ItemsProps) {
  const { isBn } = useTexts();
  // Flattens the mapped arrays and the PriceBox into one list, so that the slice below counts
  // single rows. With 12 services and 6 tasks there are 19 children: the first render draws 15 of
  // them, and the deferred one, where the limit is Infinity, adds the other 3 rows and the sum.
  // Rows added after that appear at once.
  const rows = Children.toArray(children);
  // A long card opens with what is in sight.
  const drawn = useDeferredValue(Infinity, IN_SIGHT);
  return (
    <View>
      <Heading>
        {title} ({isBn ? BengaliDigits(count) : count})
      </Heading>
      {count ? (
        rows.slice(0, drawn)
      ) : (
        <View style={styles.none}>
          <Icon name={icon} size={72} color={COLOR_GRAY_400} />
        </View>
      )}
    </View>
  );
}

const Add = (button: { text: string; onPress: () => void }) => (
  <View style={sharedStyles.flexRow}>
    <NeutralButton {...button} />
  </View>
);

const styles = StyleSheet.create({ none: { alignItems: 'center', padding: CONTENT_SPACING } });
