/*
 * Lists the job cards that wait for a review, with number, service id and price. A single read
 * feeds LoadedList, which also gets the notice for an empty result, and a press on a row opens
 * that job card's page.
 */
import { View } from 'react-native';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { Chevron } from '#/components/basics/Chevron';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { LoadedList } from '#/components/lists/LoadedList';
import { Notice } from '#/components/page/Notice';
import { plainTaka } from '#/i18n/numbers';
import { navigate } from '#/navigation';

/** The job cards of which customers have asked the contact centre's opinion. Its texts are in English, as its office is. */
export default function JobCardsForReview() {
  // The question is empty, so the server alone decides which cards come back. An answer without a
  // list is shown as no rows.
  const read = useRead(ApiEndpoints.GET_MANY_TORVANA_REVIEW_JOBCARD, {});
  // Id is the row's key and the number in its title, but the page is opened by ServiceRequestId,
  // so both are needed in each record.
  return (
    <View style={sharedStyles.mainContainer}>
      <LoadedList
        from={read}
        rows={read.data?.JobCardListResult ?? []}
        keyOf={({ Id }) => Id}
        empty={<Notice icon="checkbox-marked-outline" text="No job card to review" />}
      >
        {({ Id, ServiceRequestId, TotalPrice }) => (
          <Touchable
            onPress={() => navigate('jobCard', { reqId: ServiceRequestId })}
            style={[sharedStyles.row, sharedStyles.card]}
          >
            <View style={sharedStyles.flex}>
              <Text style={sharedStyles.mediumBoldText}>Job card #{Id} need your review</Text>
              <Text style={sharedStyles.subText}>Service id {ServiceRequestId}</Text>
              <Text style={[sharedStyles.mediumBoldText, sharedStyles.touchableText]}>{plainTaka(TotalPrice)}</Text>
            </View>
            <Chevron />
          </Touchable>
        )}
      </LoadedList>
    </View>
  );
}
