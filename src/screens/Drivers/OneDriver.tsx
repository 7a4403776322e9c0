import type { ReactNode } from 'react';
import { useDrivers } from '#/api/drivers';
import { Loaded } from '#/components/page/Loaded';
import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/i18n/texts';
import type { DriverRecord } from '#/records/drivers';

/** One of the user's drivers as he stands now, who may have been deleted meanwhile. */
export function OneDriver({ id, children }: { id: number; children: (driver: DriverRecord) => ReactNode }) {
  const { t } = useTexts();
  const read = useDrivers();
  const driver = read.drivers?.find(({ Id }) => Id === id);
  const gone = (
    <Notice
      icon="account-off"
      text={t({ en: 'This driver is no longer on your list', bn: 'ড্রাইভারটি আপনার তালিকায় নেই' })}
    />
  );
  return (
    // What a page reads of a driver who is known says itself that it can't be read.
    <Loaded slim={!!driver} from={read} empty={gone}>
      {() => driver && children(driver)}
    </Loaded>
  );
}
