import { expect, test, vi } from 'vitest';
import { forgetPayment, keepPayment, openPayments } from './openPayments';

const stored: Record<string, string> = {};
vi.mock('#/device/storage', () => ({
  storage: {
    get: async (key: string) => stored[key] ?? null,
    set: async (key: string, text: string) => void (stored[key] = text),
  },
}));
vi.mock('./session', () => ({ getSession: () => ({ userInfo: { Phone: '01711000001' } }) }));

const payment = (requestId: number) => ({ requestId, amount: 500, recharge: true });

test('payments that change at the same time don’t undo each other', async () => {
  await keepPayment(payment(1));
  await Promise.all([keepPayment(payment(2)), forgetPayment(payment(1)), keepPayment(payment(3))]);
  expect((await openPayments()).map(({ requestId }) => requestId)).toEqual([2, 3]);
});
