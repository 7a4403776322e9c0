import { useState } from 'react';
import { View } from 'react-native';
import { usePages } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { PositiveButton } from '#/components/basics/Button';
import { COLOR_GRAY, COLOR_PRIMARY } from '#/components/basics/colors';
import { Icon } from '#/components/basics/Icon';
import { IconButton } from '#/components/basics/IconButton';
import { CONTENT_SPACING, sharedStyles } from '#/components/basics/styles';
import { TextField } from '#/components/fields/TextField';
import { LoadedList } from '#/components/lists/LoadedList';
import { Footer } from '#/components/page/Footer';
import { Notice } from '#/components/page/Notice';
import { TitledBottomSheet } from '#/components/page/TitledModal';
import { useTexts } from '#/i18n/texts';
import { navigate, useParams } from '#/navigation';
import { anyParts, partsQuery, type PartsFilters } from '#/records/stock';
import { useAuth } from '#/state/session';
import { PartRow } from './PartRow';
import { PartsFilter } from './PartsFilter';

const PAGE = 10;

/** Finds a part among what garages and suppliers have, to buy it or to put it on a job card. */
export default function PartsSearch() {
  const { t } = useTexts();
  const card = useParams('productSearch');
  const garage = useAuth(({ userInfo }) => userInfo?.ServiceProviderAdditionalInformation?.ServiceProviderId ?? null);
  const [text, setText] = useState('');
  const [filters, setFilters] = useState(anyParts);
  const [isFiltering, setFiltering] = useState(false);
  const pages = usePages(
    ApiEndpoints.GET_PRODUCTS,
    (page) => ({ ...partsQuery(text, filters), ServiceProviderId: garage, PageNum: page - 1, PageSize: PAGE }),
    ({ SPPartsPriceListResult }) => SPPartsPriceListResult,
    { countOf: ({ SPPartsPriceResult }) => SPPartsPriceResult?.TotalPages ?? Infinity },
  );
  const filter = t('garage:parts_filter_title');
  const search = t('garage:search_placeholder');
  /** Whoever pulls the list wants to begin anew; how far he goes for a part stays. */
  function startOver() {
    setText('');
    setFilters(({ range }) => ({ ...anyParts, range }));
    return pages.refetch();
  }
  const apply = (wanted: PartsFilters) => {
    setFilters(wanted);
    setFiltering(false);
  };
  return (
    <View style={sharedStyles.mainContainer}>
      <View style={[sharedStyles.flexRow, { gap: CONTENT_SPACING / 2, padding: CONTENT_SPACING, paddingBottom: 0 }]}>
        <View style={sharedStyles.flex}>
          <TextField
            hideLabel
            label={search}
            placeholder={search}
            autoCorrect={false}
            returnKeyType="search"
            value={text}
            onChangeText={setText}
            right={<Icon name="magnify" color={COLOR_GRAY} />}
          />
        </View>
        <IconButton
          icon="filter-variant"
          label={filter}
          color={COLOR_PRIMARY}
          aria-haspopup="dialog"
          onPress={() => setFiltering(true)}
        />
      </View>
      <LoadedList
        from={pages}
        rows={pages.rows}
        keyOf={({ Id, PartsPriceId }) => `${Id} ${PartsPriceId}`}
        onPull={startOver}
        empty={<Notice icon="shopping-outline" text={t('garage:parts_not_found')} />}
      >
        {(part) => <PartRow part={part} card={card} />}
      </LoadedList>
      <Footer>
        <PositiveButton
          text={t('garage:add_btn')}
          onPress={() => navigate('inventory', { ...card, modalState: true, fromSearch: true })}
        />
      </Footer>
      <TitledBottomSheet title={filter} visibility={isFiltering} onRequestClose={() => setFiltering(false)}>
        <PartsFilter filters={filters} onApply={apply} />
      </TitledBottomSheet>
    </View>
  );
}
