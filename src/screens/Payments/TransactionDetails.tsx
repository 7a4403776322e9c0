/*
 * Shows the pictures kept for one refuelling in a scrolling column. The screen takes the service
 * request's id from its route, reads the record and lets Loaded pass it to Proof, which turns it
 * into a list of pictures and draws them.
 */
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { COLOR_PRIMARY } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { storeImage } from '#/components/basics/images';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { LoadingImage } from '#/components/media/LoadingImage';
import { Loaded } from '#/components/page/Loaded';
import { useTexts } from '#/i18n/texts';
import { useParams } from '#/navigation';
import type { RefuelTransaction } from '#/records/fuel';

/** The pictures that prove a refuelling. */
export default function TransactionDetails() {
  // Number accepts the id as text or as a number, so "123" and 123 ask for the same record.
  const serviceRequestId = Number(useParams('TransactionDetails').id);
  const proof = useRead(ApiEndpoints.GET_FLEXI_FUEL_TRANSACTION_DETAIL_FOR_FUEL, { serviceRequestId });
  return <Loaded from={proof}>{(data) => <Proof {...data} />}</Loaded>;
}

function Proof({ fuelFillingProof, OdometerImage, isVerifiedByCarOwner }: RefuelTransaction) {
  const { t } = useTexts();
  const { width } = useWindowDimensions();
  // The odometer picture counts only beside a filling proof. Without the proof the list holds just
  // the "not available" image, even if OdometerImage is set.
  const pictures = fuelFillingProof
    ? [
        { uri: fuelFillingProof, alt: t('transaction:title') },
        ...(OdometerImage ? [{ uri: OdometerImage, alt: t({ en: 'Odometer', bn: 'ওডোমিটার' }) }] : []),
      ]
    : [{ uri: storeImage('images/other/not-available.png'), alt: t('dynamic_form:not_found') }];
  // The height follows the window up to 500: a width of 400 gives 400 less the spacing, a width of
  // 800 gives 500 less the spacing.
  return (
    <ScrollView style={sharedStyles.bgWhite} contentContainerStyle={{ padding: CONTENT_SPACING, gap: CONTENT_SPACING }}>
      {!!fuelFillingProof && isVerifiedByCarOwner && (
        <View style={[sharedStyles.flexRow, { gap: CONTENT_SPACING / 2 }]}>
          <Icon name="check-circle" color={COLOR_PRIMARY} />
          <Text style={sharedStyles.largeBoldText}>{t('vezizIdid:verified')}</Text>
        </View>
      )}
      {pictures.map(({ uri, alt }) => (
        <LoadingImage key={uri} source={{ uri }} alt={alt} height={Math.min(width, 500) - CONTENT_SPACING} />
      ))}
    </ScrollView>
  );
}
