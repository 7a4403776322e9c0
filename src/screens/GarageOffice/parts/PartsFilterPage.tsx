import { useState } from 'react';
import { View } from 'react-native';
import { sharedStyles } from '#/components/basics/styles';
import { anyParts, type PartsFilters } from '#/records/stock';
import { PartsFilter } from './PartsFilter';
import PartsSearch from './PartsSearch';

/** The filters of the search for parts as a page, which leads on to what is found. */
export default function PartsFilterPage() {
  const [wanted, search] = useState<PartsFilters>();
  if (wanted) return <PartsSearch wanted={wanted} />;
  return (
    <View style={sharedStyles.mainContainer}>
      <PartsFilter filters={anyParts} onApply={search} />
    </View>
  );
}
