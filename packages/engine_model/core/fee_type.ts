/**
 * Names flat and percentage fees by strings equal to the member names.
 */
export enum FeeType {
  FlatRate = 'FlatRate',
  Percentage = 'Percentage',
}
