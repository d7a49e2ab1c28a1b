export type PriceReservation = {
  price: number | string;
  reservationId?: string;
  /** Overrides the engine's fee. */
  fee?: number | string;
};

export type ConvertAssetsRequest = { amount: number; reservationId: string };
