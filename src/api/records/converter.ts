export type PriceReservation = {
  price: number | string;
  reservationId?: string;
  /** Fee for the conversion. If it is defined, the fee that the trading engine calculates is ignored. */
  fee?: number | string;
};

export type ConvertAssetsRequest = { amount: number; reservationId: string };
