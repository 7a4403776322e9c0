/** The codes of the driver monitoring. */

export const sxPlan = { trial: 1, monthly: 2, yearly: 3 } as const;
export const sxPack = { standard: 1, premium: 2 } as const;
export const evidenceType = { accidnet: 1, threat: 2, general: 3 } as const;
