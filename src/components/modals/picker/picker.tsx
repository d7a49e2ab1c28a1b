import { platformOS } from '@/platform/os';
import type { PickerProps } from './picker_items';
import { PickerList } from './picker_list';
import { PickerWheel } from './picker_wheel';

/** Offers the items of a list in a sheet. The user chooses from a wheel on iPhones, and from rows on Android. */
export const Picker = (props: PickerProps) =>
  platformOS.isIOS ? <PickerWheel {...props} /> : <PickerList {...props} />;
