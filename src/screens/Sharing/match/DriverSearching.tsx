/*
 * Keeps the customer waiting for one search while `useMatchNews` and `useFound` look out for a
 * match of the same group. After a minute a dialog says that he will be notified, and both ways of
 * closing it leave the page.
 */
import { useState } from 'react';
import { AlertDialog } from '#/components/page/AlertDialog';
import { useTexts } from '#/i18n/texts';
import { leave, useParams } from '#/navigation';
import { resourceIds } from '#/records/resources';
import { useNow } from '#/state/clock';
import { kinds } from '../kinds';
import { useMatchNews } from './useMatchNews';
import { useFound } from './useOwnMatch';
import { Waiting } from './Waiting';

/** In milliseconds: whoever isn't found by then may be found later. */
const WAITS_FOR = 60_000;

/** The customer waits until somebody accepts his request. */
export default function DriverSearching() {
  const { t } = useTexts();
  // `shows` is meant for `Waiting` alone; the rest is the search itself.
  const { shows, ...search } = useParams('DriverSearching');
  const kind = kinds[search.ResourceType ?? resourceIds.DRIVER];
  // The name stands within a sentence, so "Parking Space" becomes "parking space".
  const name = t(kind.name).toLowerCase();
  useMatchNews(search);
  useFound(({ SearchGroupId }) => SearchGroupId === search.SearchGroupId);
  // Kept from the first render: a start taken anew each time would never be `WAITS_FOR` ago.
  const [start] = useState(() => Date.now());
  const isLate = useNow(() => Date.now() - start >= WAITS_FOR);
  return (
    <>
      <Waiting picture={kind.picture} shows={shows} />
      <AlertDialog
        title={t('alert:confirm_title')}
        message={t({
          en: `No ${name} found at this moment. We will notify you when we find a ${name} for you.`,
          bn: `এই মুহূর্তে কোনো ${name} পাওয়া যায়নি। ${name} পাওয়া গেলে আপনাকে জানানো হবে।`,
        })}
        visibility={isLate}
        onRequestClose={leave}
        rightButtonText={t('alert:ok')}
        pressRightButton={leave}
      />
    </>
  );
}
