/*
 * Shows the customer who has accepted, by turning the route's parameters into what `FoundPage`
 * needs. The match that belongs to them adds the picture, the title, whether the hire goes on for
 * days, and the way to cancel. On arrival the pages that still wait for the same search are
 * closed, and the answer is passed to `hearFound`.
 */
import { useEffect, useEffectEvent } from 'react';
import { useMatchDeed } from '#/api/matches';
import { hearFound } from '#/api/matchNews';
import { useTitle } from '#/components/page/useTitle';
import { useTexts } from '#/i18n/texts';
import { closeBelow, useParams } from '#/navigation';
import { mayBeAbout } from '#/records/matches';
import { goesOn } from '#/state/matches';
import { kindOf } from '../kinds';
import { FoundPage } from './FoundPage';
import { searchedTimes } from './searchedTimes';
import { useMatchNews } from './useMatchNews';
import { useToldMatch } from './useOwnMatch';

/** Somebody has accepted the customer's request and is on his way. */
export default function DriverFound() {
  const { t, isBn } = useTexts();
  const found = useParams('DriverFound');
  const { SearchGroupId, ProfileId, ResourcePhone } = found;
  const match = useToldMatch('customer', 'accepted', found);
  const { act, doing } = useMatchDeed(match);
  const { name, picture } = kindOf(match);
  // The same driver may be booked for now and for tomorrow.
  const when = match.search?.IsRecurring === false && searchedTimes(match.search, t, isBn)[0]?.join(', ');
  useTitle(t(name));
  useMatchNews(found);

  // An effect event reads the latest `found` without being a dependency, so new parameters with
  // the same two ids don't report the answer again.
  const hear = useEffectEvent(() => void hearFound(found));
  useEffect(() => {
    closeBelow(['DriverSearching', 'ResourceNotFound'], (search) => mayBeAbout(search, { SearchGroupId }));
    hear();
  }, [SearchGroupId, ProfileId]);

  // A missing score becomes null rather than undefined: `Person` then draws zero stars instead of
  // leaving them out.
  return (
    <FoundPage
      found={{
        name: found.ResourceName || ResourcePhone,
        phone: ResourcePhone,
        address: found.ResourceAddress,
        latitude: found.ResourceLat,
        longitude: found.ResourceLon,
        isVerified: found.IsNIDVerified,
        score: found.PerformanceScore ?? null,
        license: found.DrivingLicenseNumber,
        picture,
      }}
      trip={{ SearchGroupId, ProfileId }}
      isForDays={goesOn(match)}
      aboutCancel={when ? { en: `The booking is for ${when}.`, bn: `বুকিংটি ${when} এর জন্য।` } : undefined}
      cancel={() => act('cancel')}
      isCancelling={!!doing}
    />
  );
}
