declare module 'multicoin-address-validator' {
  /** Throws if the currency is unknown. */
  function validate(address: string, currency: string): boolean;
}
