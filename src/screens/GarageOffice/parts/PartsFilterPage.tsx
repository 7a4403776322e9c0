import { useState } from 'react';
import { FormPage } from '#/components/page/FormPage';
import { anyParts, type PartsFilters } from '#/records/stock';
import { PartsFilter } from './PartsFilter';
import PartsSearch from './PartsSearch';

/** The filters of the search for parts as a page, which leads on to what is found. */
export default function PartsFilterPage() {
  const [wanted, search] = useState<PartsFilters>();
  if (wanted) return <PartsSearch wanted={wanted} />;
  return (
    <FormPage>
      <PartsFilter filters={anyParts} onApply={search} />
    </FormPage>
  );
}
