/*
 * Checks complete condition texts for prices and percentages: at least two decimals, more if a
 * small price needs them, and commas between thousands.
 */
import { i18n } from '@/translations';
import { conditionText } from './condition_text';
import { CONDITION_TYPES } from './condition_types';

test.each([
  ['PRICE_LESS_THAN', 50000, 'Price less than $50,000.00'],
  ['PRICE_GREATER_THAN', 0.001, 'Price greater than $0.001'],
  ['BID_GREATER_THAN', 1234.5, 'Bid greater than $1,234.50'],
  ['MOVING_UP_PERCENT', 5, 'Percent moving up 5.00%'],
  ['DAILY_MOVING_DOWN_PERCENT', 12.5, 'Daily percent moving down 12.50%'],
])('describes the condition %s with the value %d as "%s"', (type, value, text) => {
  // Taking the label from `CONDITION_TYPES` means that a wrong `textKey` for one of these types
  // fails too.
  const label = i18n.t(CONDITION_TYPES.find((condition) => condition.enum === type)?.textKey ?? '');
  expect(conditionText(label, type, value)).toBe(text);
});
