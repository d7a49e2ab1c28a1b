/*
 * Merges open-order fields, execution fields and an IP address; on duplicate keys, the later entry
 * wins.
 */
import { text } from '../core/fields';
import { record } from '../core/record';
import { executionFields } from './execution';
import { OpenOrder } from './open_order';

export class Order extends record({
  ...OpenOrder.fields,
  ...executionFields,
  ipAddress: text('IpAddress'),
}) {}
