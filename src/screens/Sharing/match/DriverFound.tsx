import { useEffect, useEffectEvent } from 'react';
import { hearFound, useMatchDeed } from '#/api/matches';
import { closeBelow, useParams } from '#/navigation';
import { resourceIds } from '#/records/resources';
import { isWeekly } from '#/state/matches';
import { kinds } from '../kinds';
import { FoundPage } from './FoundPage';
import { useMatchNews } from './useMatchNews';
import { useToldMatch } from './useOwnMatch';

/** Somebody has accepted the customer's request and is on his way. */
export default function DriverFound() {
  const found = useParams('DriverFound');
  const { SearchGroupId, ProfileId, ResourcePhone } = found;
  const match = useToldMatch('customer', 'accepted', found);
  const { act, doing } = useMatchDeed(match);
  useMatchNews();

  const hear = useEffectEvent(() => void hearFound(found));
  useEffect(() => {
    closeBelow(['DriverSearching', 'ResourceNotFound']);
    hear();
  }, [SearchGroupId, ProfileId]);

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
        picture: kinds[match.search?.ResourceType ?? resourceIds.DRIVER].picture,
      }}
      trip={{ SearchGroupId, ProfileId }}
      isWeekly={isWeekly(match)}
      cancel={() => act('cancel')}
      isCancelling={!!doing}
    />
  );
}
