/*
 * Lists the people who can take over an order and sends the choice as soon as one is pressed,
 * without a separate confirmation. The colleagues are read from the server, while the user himself
 * is added from the session. Once the change has gone through, a toast says so and the caller is
 * told through `onDone`; until then the panel stays as it is.
 */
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
import type { OrderProcessHistory } from '#/records/orders';
import { nationalPhone } from '#/records/phone';
import { useAuth } from '#/state/session';
import { showToast } from '#/state/toast';

interface Props {
  reqId: number;
  order: OrderProcessHistory;
  onDone: () => void;
}

/** Hands an order to a colleague, or takes it over from one who hasn't finished it. */
export function ReassignTechnicianPanel({ reqId, order, onDone }: Props) {
  const { t } = useTexts();
  const user = useAuth(({ userInfo }) => userInfo);
  const code = user?.garageCode ?? '';
  const technicians = useRead(ApiEndpoints.GET_TECHNICIAN, {});
  const assign = useChangeOrder(ApiEndpoints.RE_ASSIGN_TECHNICIAN, reqId);

  async function choose(ServiceProviderId: number) {
    // A change that didn't go through ends here: no toast of success, and the panel stays open for
    // another try.
    if (!(await assign.send({ ServiceRequestId: reqId, ServiceProviderId }))) return;
    showToast(t({ en: 'Order reassigned', bn: 'অর্ডার এসাইন করা হয়েছে' }), 'success');
    onDone();
  }
  // What a colleague has finished stays his.
  const self =
    user && order.orderStatus !== 'Completed'
      ? [{ value: user.Id, label: `${user.Name ?? nationalPhone(user.Phone)} (${t({ en: 'You', bn: 'আপনি' })})` }]
      : [];
  // Goes below the options rather than in their place, because the user may still take the order
  // himself when the list of colleagues is empty.
  const alone = (
    <Notice
      icon="account-hard-hat"
      text={t({
        en: `Nobody else works in your garage yet. Others join it in their profile, with its code: ${code}`,
        bn: `আপনার গ্যারেজে এখনও আর কেউ নেই। অন্যরা নিজেদের প্রোফাইলে গ্যারেজের কোড দিয়ে যোগ দিতে পারেন: ${code}`,
      })}
    />
  );
  // While the change is being sent, the list marks the person it was sent for and the busy layer
  // lies over the panel. Afterwards nobody is marked, as the selection isn't kept in state.
  return (
    <View style={sharedStyles.padding}>
      <Loaded from={technicians}>
        {({ OtherTechnicianListResult: others }) => (
          <>
            <OptionList
              data={[...self, ...(others ?? []).map(({ Id, Name }) => ({ value: Id, label: Name }))]}
              selected={assign.isSending ? assign.sent?.ServiceProviderId : null}
              onChange={choose}
            />
            {!others?.length && alone}
          </>
        )}
      </Loaded>
      {assign.isSending && <BusyLayer />}
    </View>
  );
}
