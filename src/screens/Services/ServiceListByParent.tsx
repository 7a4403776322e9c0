import { View } from 'react-native';
import { useServices } from '#/api/services';
import { sharedStyles } from '#/components/basics/styles';
import { ServiceList, ServiceListSkeleton } from '#/components/lists/ServiceList';
import { BottomNavBar } from '#/components/page/BottomNavBar';
import { Failed, Notice } from '#/components/page/Notice';
import { useTitle } from '#/components/page/useTitle';
import { useTexts } from '#/i18n/texts';
import { useParams } from '#/navigation';

/** The services below another one. Some of them lead to lists of their own, which open over this one. */
export default function ServiceListByParent() {
  const { t } = useTexts();
  const { id, serviceName, jobCardId, vehicle, commision, garageInfo } = useParams('ServiceListByParent_Screen');
  const { services, isLoading, isLoadingError, error, refetch } = useServices(id);
  useTitle(serviceName);
  return (
    <View style={sharedStyles.mainContainer}>
      <View style={sharedStyles.flex}>
        {isLoading ? (
          <ServiceListSkeleton />
        ) : isLoadingError ? (
          <Failed error={error} onRetry={refetch} />
        ) : (
          <ServiceList
            services={services}
            more={{ jobCardId, vehicle, commision, garageInfo }}
            ListEmptyComponent={<Notice text={t({ en: 'No service found', bn: 'কোন সার্ভিস পাওয়া যায়নি' })} />}
          />
        )}
      </View>
      <BottomNavBar />
    </View>
  );
}
