/*
 * Lists the services that have a price of the garage's own, narrowed by a search, and opens a
 * price form under each row that is tapped. The rows come from one read, go through isPriced and
 * then findServices, and LoadedList shows what is left. Whether a row is open is kept as form
 * state under a name made of the keeper and the service's Id, so the screen itself doesn't track
 * which rows are open.
 */
import { useDeferredValue, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { COLOR_BORDER } from '#/components/basics/colors';
import { Heading } from '#/components/basics/Heading';
import { Icon } from '#/components/basics/Icon';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { SearchField } from '#/components/fields/SearchField';
import { LoadedList } from '#/components/lists/LoadedList';
import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/i18n/texts';
import { useUnfinished } from '#/navigation';
import { findServices } from '#/records/findServices';
import { serviceName, type ServiceRecord } from '#/records/services';
import { useForm, useKeeper } from '#/state/form';
import { ServicePriceForm } from './ServicePriceForm';
import { isPriced } from './servicePrices';

/** What the garage asks for each service; any number of them can be open. */
export default function ServicePrices() {
  const { t } = useTexts();
  useUnfinished();
  // What was typed in a row stays there, however far one scrolls, and whatever is searched.
  const keeper = useKeeper();
  const [search, setSearch] = useState('');
  const read = useRead(ApiEndpoints.GARAGE_PROFILE_OTHER_SERVICES, { level: 0, service: null });
  // Services without a garage price drop out before the search, so no search can bring them back.
  // Until the read has data an empty array stands in for it. The deferred value lets the field
  // show each letter at once while the filtering catches up.
  const found = findServices((read.data?.Services ?? []).filter(isPriced), useDeferredValue(search));
  return (
    <View style={sharedStyles.mainContainer}>
      <View style={sharedStyles.overList}>
        <SearchField label={t('search:title')} value={search} onChangeText={setSearch} />
      </View>
      <LoadedList
        from={read}
        rows={found}
        keyOf={({ Id }) => Id}
        header={<Heading>{t('garageProfile:service_list')}</Heading>}
        empty={<Notice text={t('search:not_found')} />}
      >
        {(service) => <PricedService service={service} name={`${keeper}${service.Id}`} />}
      </LoadedList>
    </View>
  );
}

function PricedService({ service, name }: { service: ServiceRecord; name: string }) {
  const { t } = useTexts();
  // The name has to differ from service to service, or rows would share one isOpen. The price form
  // below gets the same name with " price" added, which keeps its answers apart from this one.
  const { answers, answer } = useForm({ isOpen: false }, name);
  const { isOpen } = answers;
  return (
    <View style={sharedStyles.card}>
      <Touchable aria-expanded={isOpen} onPress={() => answer({ isOpen: !isOpen })} style={sharedStyles.row}>
        <Text style={[sharedStyles.mediumBoldText, sharedStyles.flex]}>{t(serviceName(service))}</Text>
        <Icon name={isOpen ? 'minus' : 'plus'} />
      </Touchable>
      {isOpen && (
        <View style={styles.body}>
          <ServicePriceForm service={service} name={`${name} price`} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  body: { gap: CONTENT_SPACING, padding: CONTENT_SPACING, borderTopWidth: 1, borderTopColor: COLOR_BORDER },
});
