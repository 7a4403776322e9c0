import { useState } from 'react';
import { sharedStyles } from '#/components/basics/styles';
import { Scroller } from '#/components/page/Scroller';
import { anyParts, type PartsFilters } from '#/records/stock';
import { PartsFilter } from './PartsFilter';
import PartsSearch from './PartsSearch';

/** The filters of the search for parts as a page, which leads on to what is found. */
export default function PartsFilterPage() {
  const [wanted, search] = useState<PartsFilters>();
  if (wanted) return <PartsSearch wanted={wanted} />;
  return (
    <Scroller style={sharedStyles.mainContainer}>
      <PartsFilter filters={anyParts} onApply={search} />
    </Scroller>
  );
}
