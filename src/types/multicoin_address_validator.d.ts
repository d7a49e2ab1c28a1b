declare module 'multicoin-address-validator' {
  /** Returns whether the address is valid. Throws if the currency is unknown. */
  function validate(address: string, currency: string): boolean;
}
