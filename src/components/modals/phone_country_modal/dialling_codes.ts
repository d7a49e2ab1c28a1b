export type DiallingCode = {
  /** A country's name. Only the code tells the rows apart. */
  title: string;
  code: string;
};

/** A sample: whoever opens the picker to customers puts the real list here. */
export const DIALLING_CODES: DiallingCode[] = [
  { title: 'Afghanistan', code: '+93' },
  { title: 'Albania', code: '+355' },
  { title: 'Algeria', code: '+213' },
  { title: 'American Samoa', code: '+1684' },
  { title: 'Andorra', code: '+376' },
  { title: 'Angola', code: '+244' },
  ...['+1264', '+126', '+124', '+164', '+264', '+64', '+14'].map((code) => ({ title: 'Anguilla', code })),
];
