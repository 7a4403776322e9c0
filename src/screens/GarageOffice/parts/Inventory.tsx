/*
 * Lists the garage's own parts page by page and lays the form for one part over them. The route's
 * parameters set the start: they can open the form at once, fill it with a part and name the job
 * card that is handed to it. The button below the list opens the same form empty. PartForm gives
 * its content to a function, so that the overlay around it knows whether anything was begun.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { usePages } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { PositiveButton } from '#/components/basics/Button';
import { sharedStyles } from '#/components/basics/styles';
import { LoadedList } from '#/components/lists/LoadedList';
import { useReadOnReturn } from '#/components/lists/useReadOnReturn';
import { Footer } from '#/components/page/Footer';
import { Notice } from '#/components/page/Notice';
import { TitledOverlay } from '#/components/page/TitledModal';
import { useTexts } from '#/i18n/texts';
import { goBack, useParams } from '#/navigation';
import { ownGarage } from '#/records/garages';
import { useAuth } from '#/state/session';
import { PartForm } from './PartForm';
import { PartRow } from './PartRow';
import { ownParts, useIsSavingPart } from './useSavePart';

/** The parts that the garage has itself, and the form for one of them. */
export default function Inventory() {
  const { t } = useTexts();
  const { modalState = false, fromSearch = false, data = null, jobCardId, commision } = useParams('inventory');
  const garage = useAuth(({ userInfo }) => ownGarage(userInfo));
  const [isOpen, setOpen] = useState(modalState);
  // Like isOpen, this takes the route's parameter only as its first value; later it changes
  // through the button alone.
  const [part, setPart] = useState(data);
  // An answer without a total gives Infinity, so a missing number isn't mistaken for the end of
  // the list.
  const pages = usePages(
    ApiEndpoints.GET_PRODUCTS,
    (page) => ownParts(garage, page),
    ({ SPPartsPriceListResult }) => SPPartsPriceListResult,
    { countOf: ({ SPPartsPriceResult }) => SPPartsPriceResult?.TotalPages ?? Infinity },
  );
  useReadOnReturn(pages);
  const isSaving = useIsSavingPart();
  // Does nothing while a part is being saved, so the form stays up meanwhile. Whoever came from
  // the search is taken back there instead of being left on the list.
  function close() {
    if (isSaving) return;
    setOpen(false);
    if (fromSearch) goBack();
  }
  return (
    <View style={sharedStyles.mainContainer}>
      <LoadedList
        from={pages}
        rows={pages.rows}
        keyOf={({ Id, PartsPriceId }) => `${Id} ${PartsPriceId}`}
        empty={<Notice icon="shopping-outline" text={t('garage:parts_not_found')} />}
      >
        {(one) => <PartRow part={one} />}
      </LoadedList>
      <Footer>
        <PositiveButton
          icon="plus-circle-outline"
          text={t('garage:add_btn')}
          onPress={() => {
            // Drops a part that came with the route; otherwise the button for a new one would open
            // the form with the old data.
            setPart(null);
            setOpen(true);
          }}
        />
      </Footer>
      {isOpen && (
        <PartForm data={part} jobCardId={jobCardId} commision={commision}>
          {(form, isBegun) => (
            <TitledOverlay
              visibility
              place="bottom"
              title={t('garage:parts_entry_title')}
              isBegun={isBegun && !isSaving}
              onRequestClose={close}
            >
              {form}
            </TitledOverlay>
          )}
        </PartForm>
      )}
    </View>
  );
}
