/*
 * Filters the services by the typed text on the device. One read, chosen by the id parameter,
 * brings the list; the query never goes into it, so typing sends no request. The field shows the
 * query itself, the list a deferred copy of it, and a pressed row opens its service with the
 * vehicle that the screen was given.
 */
import { useDeferredValue, useRef, useState } from 'react';
import { StyleSheet, TextInput, View, type FlatList } from 'react-native';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { COLOR_PLACEHOLDER, COLOR_PRIMARY, COLOR_WHITE } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { IconButton } from '#/components/basics/IconButton';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { LoadedList } from '#/components/lists/LoadedList';
import { ServiceListSkeleton } from '#/components/lists/ServiceList';
import { ServiceRow } from '#/components/lists/ServiceRow';
import { HeaderBackButton } from '#/components/page/HeaderButtons';
import { Notice } from '#/components/page/Notice';
import { openService } from '#/components/page/openService';
import { Screen } from '#/components/page/Screen';
import { useTexts } from '#/i18n/texts';
import { useParams } from '#/navigation';
import { findServices } from '#/records/findServices';
import type { ServiceRecord } from '#/records/services';
import type { ChosenVehicle } from '#/records/vehicles';
import { searchLabel } from './SearchButton';

/** Finds a service by a part of its name, while it is typed. All of them are on the device by then. */
export default function ServiceSearch() {
  const { t } = useTexts();
  // Without an id the read goes out with parentLevel null. The vehicle is only passed on to the
  // rows.
  const { id = null, vehicle } = useParams('search');
  const [query, setQuery] = useState('');
  const list = useRef<FlatList>(null);
  // Typing and the clear button both come through here. Each change starts the list from its top,
  // since an offset kept from a longer result would hide the first matches of the new one. The
  // list may not be mounted yet, hence the optional call.
  const search = (text: string) => {
    setQuery(text);
    list.current?.scrollToOffset({ offset: 0, animated: false });
  };
  // Until the data is there an empty array is searched, and LoadedList tells waiting from nothing
  // found by the read it gets.
  const read = useRead(ApiEndpoints.GET_ULTIMATE_CHILD_SERVICES, { parentLevel: id }, { kept: true });
  // A letter shows at once; on a slow phone the list follows when nobody types.
  const found = findServices(read.data?.ultimateChilds ?? [], useDeferredValue(query));
  // Few rows are drawn at a time to keep typing quick: 8 at first, then up to 6 per batch, and a
  // window of 3 means the visible screen with one above and one below.
  return (
    <Screen>
      <View style={styles.top}>
        <HeaderBackButton />
        <View style={styles.field}>
          <Icon name="magnify" color={COLOR_PLACEHOLDER} />
          <TextInput
            autoFocus
            aria-label={t(searchLabel)}
            placeholder={t('ui:search')}
            placeholderTextColor={COLOR_PLACEHOLDER}
            selectionColor={COLOR_PRIMARY}
            autoCorrect={false}
            returnKeyType="search"
            value={query}
            onChangeText={search}
            style={styles.input}
          />
          {!!query && <IconButton icon="close" size={20} label={t(clear)} onPress={() => search('')} />}
        </View>
      </View>
      <LoadedList
        ref={list}
        from={read}
        rows={found}
        keyOf={({ Id }) => Id}
        waiting={<ServiceListSkeleton />}
        empty={<Notice text={t('search:not_found')} />}
        keyboardDismissMode="on-drag"
        initialNumToRender={8}
        maxToRenderPerBatch={6}
        windowSize={3}
        style={sharedStyles.bgGray}
        contentContainerStyle={{ paddingHorizontal: 0 }}
        gap={5}
      >
        {(service) => <Row service={service} vehicle={vehicle} />}
      </LoadedList>
    </Screen>
  );
}

const clear = { en: 'Clear', bn: 'মুছুন' };

/**
 * The row brings its own side padding, which is why the list's is set to 0.
 */
const Row = ({ service, vehicle }: { service: ServiceRecord; vehicle?: ChosenVehicle | null }) => (
  <View style={sharedStyles.paddingHorizontal}>
    <ServiceRow service={service} onPress={() => openService('search', service, { vehicle })} />
  </View>
);

/**
 * In a browser an input has a width of its own and a focus ring; minWidth 0 lets it shrink beside
 * the clear button, and outlineWidth 0 removes the ring.
 */
const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center', paddingVertical: 6, backgroundColor: COLOR_PRIMARY },
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    height: 44,
    marginRight: CONTENT_SPACING,
    paddingLeft: CONTENT_SPACING,
    borderRadius: RADIUS.round,
    backgroundColor: COLOR_WHITE,
  },
  input: {
    ...sharedStyles.valueText,
    flex: 1,
    minWidth: 0,
    height: 44,
    paddingHorizontal: 8,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
