import { View } from 'react-native';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { useChangeOrder } from '#/api/orders';
import { BusyLayer } from '#/components/basics/Loader';
import { sharedStyles } from '#/components/basics/styles';
import { OptionList } from '#/components/choices/OptionList';
import { Loaded } from '#/components/page/Loaded';
import { Notice } from '#/components/page/Notice';
import { useTexts } from '#/i18n/texts';
import { useAuth } from '#/state/session';
import { showToast } from '#/state/toast';

/** Hands an order to a colleague. */
export function ReassignTechnicianPanel({ reqId, onDone }: { reqId: number; onDone: () => void }) {
  const { t } = useTexts();
  const code = useAuth(({ userInfo }) => userInfo?.garageCode ?? '');
  const technicians = useRead(ApiEndpoints.GET_TECHNICIAN, {});
  const assign = useChangeOrder(ApiEndpoints.RE_ASSIGN_TECHNICIAN, reqId);

  async function choose(ServiceProviderId: number) {
    if (!(await assign.send({ ServiceRequestId: reqId, ServiceProviderId }))) return;
    showToast(t({ en: 'Order reassigned', bn: 'অর্ডার এসাইন করা হয়েছে' }), 'success');
    onDone();
  }
  return (
    <View style={sharedStyles.padding}>
      <Loaded
        from={technicians}
        empty={
          <Notice
            icon="account-hard-hat"
            text={t({
              en: `Nobody else works in your garage yet. Others join it in their profile, with its code: ${code}`,
              bn: `আপনার গ্যারেজে এখনও আর কেউ নেই। অন্যরা নিজেদের প্রোফাইলে গ্যারেজের কোড দিয়ে যোগ দিতে পারেন: ${code}`,
            })}
          />
        }
      >
        {({ OtherTechnicianListResult: others }) =>
          !!others?.length && (
            <OptionList
              data={others.map(({ Id, Name }) => ({ value: Id, label: Name }))}
              selected={assign.isSending ? assign.sent?.ServiceProviderId : null}
              onChange={choose}
            />
          )
        }
      </Loaded>
      {assign.isSending && <BusyLayer />}
    </View>
  );
}
