import { platformOS } from '@/platform/os';
import type { PickerProps } from './picker_items';
import { PickerList } from './picker_list';
import { PickerWheel } from './picker_wheel';

/** One of a list, in a sheet: a wheel on iPhones, rows on Android. */
export const Picker = (props: PickerProps) =>
  platformOS.isIOS ? <PickerWheel {...props} /> : <PickerList {...props} />;
