/*
 * Lets a supplier price the parts of a list and send all prices as one bid. A list on which his
 * bid already stands goes to OwnBids, any other to a form with a single step. There the typed
 * prices are kept by part id, while voice notes and pictures live in the offers; pressing a part
 * opens a sheet, which hands back its price. Submitting joins both into one batch for useBid,
 * which can also look up whether an earlier try got through.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { readNow, useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { COLOR_PRIMARY, COLOR_RED } from '#/components/basics/colors';
import { Drawn } from '#/components/basics/Drawn';
import { Icon } from '#/components/basics/Icon';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Missing } from '#/components/fields/missing';
import { Loaded } from '#/components/page/Loaded';
import { Notice } from '#/components/page/Notice';
import { StepForm } from '#/components/wizard/StepForm';
import { useLeaveQuestion } from '#/components/page/useLeaveQuestion';
import { taka } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { leave, useBackAction, useParams } from '#/navigation';
import type { NewPartsBidBatch, PartsRequisition } from '#/records/bidding';
import { isSupplier } from '#/records/roles';
import { useSettings, useUserIs } from '#/state/session';
import { useBuyerPrice } from '../useBuyerPrice';
import { WantedPart } from '../WantedPart';
import { feedQuery } from './feedFilter';
import { OwnBids } from './OwnBids';
import { SetPriceSheet } from './SetPriceSheet';
import { TotalPrice } from './TotalPrice';
import { useBid } from './useBid';
import { useFilesOf, useOffers, type Offer } from './useOffers';

const { CREATE_PARTS_BIDDING_BATCH, GET_MANY_PARTS_BIDDING_BATCH, GET_MANY_PARTS_REQUISITION_FOR_BIDDING } =
  ApiEndpoints;

/** A list of wanted parts, on which a supplier bids as a whole: once. */
export default function PartsPricing() {
  const { t } = useTexts();
  const { Id, BatchName, ...filter } = useParams('reqPartsList');
  // Whatever the route carries besides Id and BatchName is the filter. If it carries nothing more,
  // each filter field of the query is null.
  const query = feedQuery(filter, useUserIs(isSupplier));
  const read = useRead(GET_MANY_PARTS_REQUISITION_FOR_BIDDING, { PartsRequisitionBatchId: Id, ...query });
  return (
    <Loaded from={read} empty={<Notice icon="car-cog" text={t('garage:noRequisition')} />}>
      {({ list }) => {
        const first = list?.[0];
        if (!list || !first) return null;
        // Whoever looks among his bids finds there also those on single parts.
        const hasOwn = (query.MyBid || query.AcceptedBid) && list.some(({ MyBidId }) => MyBidId);
        // A bid on the whole counts under whatever filter, and the first part speaks for the list.
        // A bid on a single part counts only under the filter for his bids or for those he won:
        // reached through the live ones, such a list still opens for pricing.
        return first.HasMyBid || first.HasMyAcceptedBid || hasOwn ? (
          <OwnBids id={Id} parts={list} />
        ) : (
          <Pricing id={Id} name={BatchName} parts={list} />
        );
      }}
    </Loaded>
  );
}

/** Whole taka count, each part once however many pieces are wanted. */
const totalOf = (prices: (string | number)[]) =>
  prices.reduce<number>((sum, price) => sum + parseInt(String(price), 10), 0);

interface Props {
  id: number;
  name: string | null | undefined;
  parts: PartsRequisition[];
}

function Pricing({ id, name = null, parts }: Props) {
  const { t } = useTexts();
  const { TorvanaCommissionForPartsBidding: TorvanaCommission = 0 } = useSettings();
  const buyerPrice = useBuyerPrice();
  /** As they were typed, by the parts' ids. */
  const [prices, setPrices] = useState<Record<number, string>>({});
  const offers = useOffers(parts);
  // The part whose sheet is open; undefined closes the sheet.
  const [opened, open] = useState<Offer>();
  const files = useFilesOf(offers);
  const { question, askBefore } = useLeaveQuestion();
  // Adds up the batch it is given, not the prices now in the form, so a sent bid keeps its sum
  // even if the supplier has typed something else since.
  const priceOf = ({ Bids }: NewPartsBidBatch) => totalOf(Bids.map(({ BiddingPrice }) => BiddingPrice));
  const bid = useBid(['list', id], CREATE_PARTS_BIDDING_BATCH, priceOf, async (sent) => {
    // The bid has arrived if one for this list has exactly the sum that was sent. For prices of
    // "100" and "250" that means a total of 350, compared as a number and without commission.
    const { list } = await readNow(GET_MANY_PARTS_BIDDING_BATCH, { RequisitionBatchId: id, isSeller: true });
    return !!list?.some((own) => own.RequisitionBatchId === id && own.TotalBiddingPrice === priceOf(sent));
  });
  // The keys are counted, not the amounts, so a price of "0" is also something to lose. So is a
  // recording or a picture on a part that has no price yet.
  const isBegun = Object.keys(prices).length > 0 || files !== 'none';
  // Covers just the parts priced so far: with "100" and "250" set and a third part open, the head
  // shows the buyer's price for 350. At 0 the head stays away.
  const total = totalOf(Object.values(prices));
  // Going back asks first only when something has been entered, and not while the bid is being
  // sent.
  useBackAction(() => askBefore(leave), isBegun && bid.deed.state !== 'busy');

  // The `!` on the price relies on the step's `required`, which names every part. Prices go out as
  // typed, with the commission percentage beside them and not added in. Date, warranty, condition,
  // country and grade repeat what the buyer wanted. Links to the note and the picture are read
  // from their stores at the moment of the press, so they are the latest.
  const submit = () =>
    bid.placeBid({
      BatchName: name,
      RequisitionBatchId: id,
      Bids: offers.map(({ part, note, picture }) => ({
        BiddingPrice: prices[part.Id]!,
        EstimatedSupplyDate: part.ExpectedDateToBeDeliveredUtc,
        TorvanaCommission,
        Warranty: part.Warranty,
        Condition: part.Condition,
        Country: part.Country,
        Grade: part.Grade,
        RequisitionId: part.Id,
        VoiceMessage: note.state.getState().url ?? undefined,
        Image: picture.state.getState().downloadUrl ?? undefined,
      })),
    });

  return (
    <>
      <StepForm
        title={null}
        head={
          total > 0 && (
            <View style={sharedStyles.paddingHorizontal}>
              <TotalPrice amount={buyerPrice(total)} />
            </View>
          )
        }
        steps={{
          prices: {
            required: Object.fromEntries(parts.map((part) => [part.Id, prices[part.Id]])),
            asks: t({ en: 'Set a price for every part first', bn: 'আগে সব পার্টসের প্রাইস সেট করুন' }),
            files: [{ status: files }],
            body: (
              <View style={{ gap: CONTENT_SPACING }}>
                {offers.map((offer) => (
                  <WantedPart key={offer.part.Id} part={offer.part} onPress={() => open(offer)}>
                    <PriceSoFar offer={offer} price={prices[offer.part.Id]} />
                  </WantedPart>
                ))}
              </View>
            ),
          },
        }}
        backText={t('ui:back')}
        submitText={t('garage:bid')}
        onSubmit={submit}
        deed={bid.deed}
        onClose={null}
      />
      {opened && (
        <SetPriceSheet
          offer={opened}
          price={prices[opened.part.Id] ?? ''}
          onPrice={(price) => {
            // Only this way out of the sheet changes a price; closing it otherwise keeps the
            // former one.
            setPrices({ ...prices, [opened.part.Id]: price });
            open(undefined);
          }}
          onClose={() => open(undefined)}
        />
      )}
      {question}
    </>
  );
}

interface PriceProps {
  offer: Offer;
  /**
   * Undefined means not priced yet, which shows the pencil. "0" is a price and gets shown with the
   * chevron.
   */
  price: string | undefined;
}

/** A part waits for its price, or has one, which can still be changed. */
function PriceSoFar({ offer, price }: PriceProps) {
  const { t } = useTexts();
  const buyerPrice = useBuyerPrice();
  // Asks about this one offer, where the form asks about all of them together, so the warning
  // appears on the very part whose file needs attention.
  const files = useFilesOf([offer]);
  return (
    <>
      {(files === 'failed' || files === 'unchecked') && (
        <Drawn
          label={t(
            files === 'failed'
              ? { en: 'The upload failed', bn: 'আপলোড করা যায়নি' }
              : { en: 'The recording isn’t saved', bn: 'রেকর্ডটি সেভ হয়নি' },
          )}
        >
          <Icon name="cloud-alert" color={COLOR_RED} />
        </Drawn>
      )}
      {price !== undefined && <Text style={sharedStyles.mediumBoldText}>{taka(buyerPrice(price))}</Text>}
      <Missing answer={price} />
      <Icon name={price === undefined ? 'pencil' : 'chevron-right'} color={COLOR_PRIMARY} />
    </>
  );
}
