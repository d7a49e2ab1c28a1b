declare module 'multicoin-address-validator' {
  /** Throws for a currency that it doesn't know. */
  function validate(address: string, currency: string): boolean;
}
