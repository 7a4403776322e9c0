/*
 * Shows the two balances of the wallet, offers to settle recharges that are still open, and lists
 * the wallet's history under two tabs. Balances and open payments are separate reads: the coloured
 * band stands from the start, while all below it waits for the wallet. Each open recharge gets its
 * own UnsettledPayment, whose outcome makes the list of open payments load again. The way to a new
 * recharge is a button that the screen puts into the navigator's header.
 */
import { useIsFocused } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { useOpenPayments } from '#/api/payments';
import { COLOR_SUCCESS, COLOR_WHITE } from '#/components/basics/colors';
import { FittingText } from '#/components/basics/FittingText';
import { Icon } from '#/components/basics/Icon';
import { CONTENT_SPACING, RADIUS, sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { Tabs } from '#/components/choices/Tabs';
import { Loaded } from '#/components/page/Loaded';
import { TitledModal } from '#/components/page/TitledModal';
import { taka } from '#/i18n/numbers';
import { useTexts, type AppText } from '#/i18n/texts';
import { navigate, useScreen } from '#/navigation';
import { showToast } from '#/state/toast';
import { UnsettledPayment } from './UnsettledPayment';
import { CreditDeductionList, RechargeHistoryList } from './WalletHistory';

/**
 * The values are the state of the tabs, and "as const" lets the state's type be derived from them.
 * The spelling "RechageHistory" has to stay the same here, in the initial state and in the
 * comparison that picks the list.
 */
const tabs = [
  { value: 'RechageHistory', label: 'credit:recharge_history' },
  { value: 'TransactionHistory', label: 'credit:transaction_history' },
] as const;

/** What the user has to spend, where it came from and where it went. */
export default function Wallet() {
  const { t } = useTexts();
  const screen = useScreen();
  const [tab, setTab] = useState<(typeof tabs)[number]['value']>('RechageHistory');
  const wallet = useRead(ApiEndpoints.GET_USER_CREDIT_BALANCE, {});
  // The hook is told whether this screen has the focus, since the wallet can stay mounted beneath
  // the screens opened from it.
  const open = useOpenPayments(useIsFocused());
  // A layout effect runs before painting, so the button is set before the screen is first seen.
  useLayoutEffect(() => {
    screen.setOptions({ headerRight: () => <RechargeHeaderButton /> });
  }, [screen]);

  // Payments for services are left out here. During a fetch the list is empty, which unmounts the
  // rows; a recharge that is still open afterwards mounts anew and so asks for its outcome again.
  // Before any data it is undefined, hence the optional call below.
  const recharges = open.isFetching ? [] : open.data?.filter(({ recharge }) => recharge);

  // The amounts are undefined until the wallet is read; after that a missing balance counts as 0.
  // Thus "not known yet" and "nothing there" stay apart.
  return (
    <View style={sharedStyles.mainContainer}>
      <View style={styles.band}>
        <Balance
          title="order_service:cashback"
          amount={wallet.data && (wallet.data.balance ?? 0)}
          use={{
            en: 'Cashback can be used to pay for "Repair service charge" and some other service charges.',
            bn: 'ক্যাশব্যাক দিয়ে শুধু রিপেয়ার এর সার্ভিস চার্জ, এবং নির্ধারিত কিছু সার্ভিসের চার্জ পেমেন্ট করা যাবে।',
          }}
        />
        <Balance
          title="credit:recharge"
          amount={wallet.data && (wallet.data.userCredit ?? 0)}
          use={{
            en: 'Recharge amount can be used to pay for any service.',
            bn: 'রিচার্জ এমাউন্ট দিয়ে যে কোন সার্ভিস এর পেমেন্ট করা যাবে।',
          }}
        />
      </View>
      <Loaded from={wallet}>
        {() => (
          <>
            {recharges?.map((payment) => (
              <UnsettledPayment
                key={payment.requestId}
                slim
                payment={payment}
                onPaid={() => {
                  // Giving onPaid keeps the customer in the wallet; without it UnsettledPayment
                  // would call finish with its own success message.
                  showToast(t('credit:success'), 'success');
                  // This takes the settled row away, at first because the list is empty while
                  // fetching. Nobody waits for the promise.
                  void open.refetch();
                }}
                onRefused={open.refetch}
              />
            ))}
            <Tabs tabs={tabs} selected={tab} onChange={setTab} />
            {tab === 'RechageHistory' ? <RechargeHistoryList /> : <CreditDeductionList />}
          </>
        )}
      </Loaded>
    </View>
  );
}

/** One of the two balances; a press tells what it is good for. */
function Balance({ title, amount, use }: { title: AppText; amount: number | undefined; use: AppText }) {
  const { t } = useTexts();
  // Each balance has its own state, so the two explanations open independently.
  const [isOpen, setOpen] = useState(false);
  const sum = taka(amount, '৳ ');
  return (
    <>
      <Touchable aria-haspopup="dialog" onPress={() => setOpen(true)} style={styles.balance}>
        <View style={[sharedStyles.flexRow, { gap: 6 }]}>
          <Text style={[sharedStyles.valueText, sharedStyles.textWhite]}>{t(title)}</Text>
          <Icon name="information-outline" size={18} color={COLOR_WHITE} />
        </View>
        <FittingText style={styles.amount}>{sum}</FittingText>
      </Touchable>
      <TitledModal title={t(title)} visibility={isOpen} onRequestClose={() => setOpen(false)}>
        <Text style={[sharedStyles.valueText, sharedStyles.padding]}>{t(use)}</Text>
      </TitledModal>
    </>
  );
}

/**
 * A component of its own, because the header renders it outside Wallet and it needs the texts hook
 * itself.
 */
function RechargeHeaderButton() {
  const { t } = useTexts();
  return (
    <Touchable onPress={() => navigate('RechargeAmount')} style={styles.recharge}>
      <Text style={[sharedStyles.defaultBoldText, sharedStyles.textWhite]}>{t('credit:recharge')}</Text>
      <Icon name="plus" size={20} color={COLOR_WHITE} />
    </Touchable>
  );
}

/**
 * Both balances have flex 1 and so share the band's width equally, whatever their amounts.
 */
const styles = StyleSheet.create({
  band: { ...sharedStyles.bgPrimary, flexDirection: 'row', gap: 10, paddingHorizontal: CONTENT_SPACING },
  balance: { flex: 1, paddingVertical: CONTENT_SPACING },
  amount: { ...sharedStyles.textWhite, fontSize: 38, fontWeight: '700' },
  recharge: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    width: 120,
    minHeight: 44,
    marginRight: CONTENT_SPACING / 2,
    borderRadius: RADIUS.round,
    backgroundColor: COLOR_SUCCESS,
  },
});
