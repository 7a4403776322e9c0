/*
 * Shows credit and cashback as one sum on a touchable that opens the wallet. The read depends on
 * the session, and the same formatted text serves as label and as spoken name.
 */
import { useRead } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { sharedStyles } from '#/components/basics/styles';
import { Text } from '#/components/basics/Text';
import { Touchable } from '#/components/basics/Touchable';
import { taka } from '#/i18n/numbers';
import { useTexts } from '#/i18n/texts';
import { navigate } from '#/navigation';
import { useAuth } from '#/state/session';

/** What the user has to spend, credit and cashback together; it leads to the wallet. */
export function WalletTotal() {
  const { t } = useTexts();
  const { isLoggedin } = useAuth();
  const { data } = useRead(ApiEndpoints.GET_USER_CREDIT_BALANCE, {}, { when: isLoggedin, kept: true });
  const { userCredit = 0, balance = 0 } = data ?? {};
  // A signed-in user without data yet gives null rather than a 0 that could pass for an empty
  // wallet. A guest gets 0 + 0; credit 120 with balance 30 gives 150.
  const total = taka(isLoggedin && !data ? null : userCredit + balance, '৳ ');
  return (
    <Touchable aria-label={`${t('credit:title')}: ${total}`} onPress={() => navigate('Wallet')} style={{ padding: 10 }}>
      <Text style={[sharedStyles.largeBoldText, sharedStyles.textWhite]}>{total}</Text>
    </Touchable>
  );
}
