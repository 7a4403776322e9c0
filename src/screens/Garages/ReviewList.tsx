/*
 * Reads the reviews of one garage and shows each as a card. The garage code comes from the route,
 * the read goes to the server with it, and LoadedList gets both the read itself, for its state,
 * and the rows taken out of it. Each record is spread into Review as props.
 */
import { View } from 'react-native';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { StarRating } from '#/components/basics/StarRating';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { LoadedList } from '#/components/lists/LoadedList';
import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/i18n/texts';
import { useParams } from '#/navigation';
import type { GarageReviewRecord } from '#/records/garages';

/** What the latest customers of a garage say of it. */
export default function ReviewList() {
  const { t } = useTexts();
  const { garageCode } = useParams('reviewList');
  // One page of 20 is asked for and nothing here asks for a second, so a garage with 35 reviews
  // shows at most 20.
  const reviews = useRead(ApiEndpoints.GET_GARAGE_REVIEWS, {
    PageNumber: 1,
    PageSize: 20,
    GarageCode: garageCode,
  });
  // Until the read has data, the rows are an empty array. The position serves as key, which suits
  // cards that keep no state of their own.
  return (
    <LoadedList
      from={reviews}
      rows={reviews.data?.List ?? []}
      keyOf={(_review, index) => index}
      empty={<Notice icon="star-outline" text={t({ en: 'No reviews yet', bn: 'এখনও কোনো রিভিউ নেই' })} />}
    >
      {(review) => <Review {...review} />}
    </LoadedList>
  );
}

function Review({ CustomerName, IsRecomened, FeedbackScore, DaysAgo, ServiceName, Comment }: GarageReviewRecord) {
  // A missing score counts as 0 stars. The age is tested by type, not by truth, so a review of
  // today still reads "0 days ago".
  return (
    <View style={[sharedStyles.card, sharedStyles.padding, { gap: 4 }]}>
      <View style={[sharedStyles.flexRowSpaced, { gap: CONTENT_SPACING }]}>
        <Text style={[sharedStyles.mediumBoldText, sharedStyles.flex]}>{CustomerName}</Text>
        {IsRecomened && <Text style={[sharedStyles.defaultSemiBoldText, sharedStyles.textBrand]}>recomened</Text>}
      </View>
      <View style={[sharedStyles.flexRow, { gap: 8 }]}>
        <StarRating rating={FeedbackScore ?? 0} size={14} />
        {typeof DaysAgo === 'number' && (
          <Text style={[sharedStyles.smallText, sharedStyles.subText]}>{DaysAgo} days ago</Text>
        )}
      </View>
      <Text style={sharedStyles.subText}>{ServiceName}</Text>
      <Text>{Comment}</Text>
    </View>
  );
}
