export type DiallingCode = {
  /** Name of the country. A country with several codes appears several times in the list. */
  title: string;
  code: string;
};

/** Sample data. Replace it with the complete list before customers can open the picker. */
export const DIALLING_CODES: DiallingCode[] = [
  { title: 'Afghanistan', code: '+93' },
  { title: 'Albania', code: '+355' },
  { title: 'Algeria', code: '+213' },
  { title: 'American Samoa', code: '+1684' },
  { title: 'Andorra', code: '+376' },
  { title: 'Angola', code: '+244' },
  ...['+1264', '+126', '+124', '+164', '+264', '+64', '+14'].map((code) => ({ title: 'Anguilla', code })),
];
