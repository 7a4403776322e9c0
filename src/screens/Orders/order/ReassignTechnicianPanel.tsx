import { View } from 'react-native';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { useChangeOrder } from '#/api/orders';
import { BusyLayer } from '#/components/basics/Loader';
import { sharedStyles } from '#/components/basics/styles';
import { OptionList } from '#/components/choices/OptionList';
import { Loaded } from '#/components/page/Loaded';
import { useTexts } from '#/i18n/texts';
import { showToast } from '#/state/toast';

/** Hands an order to a colleague. */
export function ReassignTechnicianPanel({ reqId, onDone }: { reqId: number; onDone: () => void }) {
  const { t } = useTexts();
  const technicians = useRead(ApiEndpoints.GET_TECHNICIAN, {});
  const assign = useChangeOrder(ApiEndpoints.RE_ASSIGN_TECHNICIAN, reqId);

  async function choose(ServiceProviderId: number) {
    if (!(await assign.send({ ServiceRequestId: reqId, ServiceProviderId }))) return;
    showToast(t({ en: 'Order reassigned', bn: 'অর্ডার এসাইন করা হয়েছে' }), 'success');
    onDone();
  }
  return (
    <View style={sharedStyles.padding}>
      <Loaded from={technicians}>
        {({ OtherTechnicianListResult }) => (
          <OptionList
            data={(OtherTechnicianListResult ?? []).map(({ Id, Name }) => ({ value: Id, label: Name }))}
            selected={assign.isPending ? assign.variables?.ServiceProviderId : null}
            onChange={choose}
          />
        )}
      </Loaded>
      {assign.isPending && <BusyLayer />}
    </View>
  );
}
