import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { useService, useServices } from '#/api/services';
import { sharedStyles } from '#/components/basics/styles';
import { ServiceList } from '#/components/lists/ServiceList';
import { BottomNavBar } from '#/components/page/BottomNavBar';
import { Notice } from '#/components/page/Notice';
import { shortTitle, useTitle } from '#/components/page/useTitle';
import { useTexts } from '#/i18n/texts';
import { useMakeWay, useParams } from '#/navigation';
import { serviceRoute } from '#/navigation/services';
import { serviceName } from '#/records/services';
import { getSession } from '#/state/session';

/** The services below another one. Some of them lead to lists of their own, which open over this one. */
export default function ServiceListByParent() {
  const { t } = useTexts();
  const { id, serviceName: name, ...params } = useParams('ServiceListByParent_Screen');
  const { jobCardId, vehicle, customerPhone, commision, garageInfo } = params;
  // A link doesn't name it.
  const { known } = useService(name ? null : id);
  useTitle(known && shortTitle(t(serviceName(known))));
  const read = useServices(id);
  const hasNone = !!id && !!read.data && !read.services.length;
  const makeWay = useMakeWay();
  const goOn = useEffectEvent(() => makeWay(serviceRoute('outside', { Id: id! }, getSession().userInfo, params)));
  // A link or a message may name a service that is a page of its own.
  useEffect(() => {
    if (hasNone) goOn();
  }, [hasNone]);
  const garage = useRead(ApiEndpoints.GET_GARAGE_PROFILE, { Id: garageInfo?.value }, { when: !!garageInfo });
  return (
    <View style={sharedStyles.mainContainer}>
      <View style={sharedStyles.flex}>
        <ServiceList
          from={read}
          services={read.services}
          more={{ jobCardId, vehicle, customerPhone, commision, garageInfo }}
          garage={garage.data?.ServiceProviderResult}
          empty={<Notice text={t('service:not_found')} />}
        />
      </View>
      <BottomNavBar />
    </View>
  );
}
