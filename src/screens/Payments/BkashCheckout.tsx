import { useEffect, useRef, useState } from 'react';
import { askFlat, failureText } from '#/api/calls';
import { ApiEndpoints } from '#/api/endpoints';
import { createPayment } from '#/api/payments';
import { BusyLayer } from '#/components/basics/Loader';
import { AboveKeyboard } from '#/components/page/AboveKeyboard';
import { WebPage, type WebPageHandle } from '#/device/webPage';
import { useTexts } from '#/i18n/texts';
import { goBack } from '#/navigation';
import { parseStored } from '#/records/json';
import { bkashPage, type BkashAnswer, type BkashStep } from './bkashPage';
import { PaymentFailed } from './PaymentFailed';

/** In milliseconds: how long bKash's dialog takes to appear once it has a payment. */
const APPEARING = 2000;

interface Props {
  amount: number;
  requestId: number;
  /** The customer has confirmed: from now on the money may be taken. */
  onAgree: () => void;
}

/** Shows bKash's own page, and makes the calls that it asks for. */
export function BkashCheckout({ amount, requestId, onAgree }: Props) {
  const { t } = useTexts();
  const page = useRef<WebPageHandle>(null);
  const [stage, setStage] = useState<'loading' | 'created' | 'shown'>('loading');
  const [failure, setFailure] = useState<string | null>(null);

  useEffect(() => {
    if (stage !== 'created') return undefined;
    const timer = setTimeout(() => setStage('shown'), APPEARING);
    return () => clearTimeout(timer);
  }, [stage]);

  async function answer(call: () => Promise<BkashAnswer>) {
    try {
      page.current?.send(await call());
    } catch (error) {
      setFailure(failureText(error));
    }
  }

  async function grant() {
    await askFlat(ApiEndpoints.BKASH_GET_GRANT_TOKEN, {});
    return { start: true } as const;
  }

  async function create() {
    const created = await createPayment({ requestId, amount });
    setStage('created');
    return { created };
  }

  function follow(message: string) {
    switch (parseStored<{ type?: BkashStep }>(message)?.type) {
      case 'LOADING':
        return void answer(grant);
      case 'UNREACHABLE':
        return setFailure(t('ui:netError'));
      case 'CREATE':
        return void answer(create);
      case 'EXECUTE':
        // Whatever else runs in the page: without a payment there is nothing to agree to.
        return stage === 'loading' ? undefined : onAgree();
      case 'CLOSED':
        return goBack();
    }
  }

  function startAnew() {
    setStage('loading');
    setFailure(null);
  }
  if (failure !== null) return <PaymentFailed message={failure} onLeave={goBack} onRetry={startAnew} />;
  return (
    <AboveKeyboard>
      <WebPage ref={page} title={t('bkash:title')} html={bkashPage(amount)} onMessage={follow} />
      {stage !== 'shown' && <BusyLayer />}
    </AboveKeyboard>
  );
}
