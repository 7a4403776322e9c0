export interface PaymentsWorld {
  /** By phone, what each user has to spend: cashback and coupons, and what he paid in. */
  credits: Record<string, { balance: number; userCredit: number }>;
}

export const paymentsWorld = (): PaymentsWorld => ({
  credits: { '01711000001': { balance: 50, userCredit: 1200 }, '01711000002': { balance: 0, userCredit: 340 } },
});
