import { memo } from 'react';
import { Keyboard, StyleSheet, TouchableOpacity } from 'react-native';
import { withOpener } from '@/components/buttons/opener';
import { Icons } from '@/components/icons/icons';
import { BaseText } from '@/components/text/base_text';
import { COLORS, INK_ON_DARK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { ORDERS } from '@/services/trading/order_options';
import type { OrderType } from '@/services/trading/order_vocabulary';
import { useStores } from '@/stores/context';
import { i18n, type TextKey } from '@/translations';

type DropdownProps = { name: TextKey; title?: TextKey; onPress: () => void };

function Dropdown({ name, title, onPress }: DropdownProps) {
  return (
    <TouchableOpacity
      accessibilityLabel={`${i18n.t(name)}: ${title ? i18n.t(title) : ''}`}
      accessibilityRole="button"
      activeOpacity={0.7}
      onPress={withOpener(onPress)}
      style={styles.field}
    >
      <BaseText textKey={title} numberOfLines={1} style={styles.text} />
      <Icons type="octicons" name="triangle-down" size={14} color={INK_ON_DARK.quiet} />
    </TouchableOpacity>
  );
}

type Props = {
  data: readonly { title: TextKey; type: number }[];
  active: number;
  /** Pass the same `onChange` in each render. Otherwise, each key press in the form re-renders the dropdown. */
  onChange: (type: number) => void;
  titleChooser: TextKey;
};

/** Field that opens a sheet with a short list of options. */
export const OrderFormDropdown = memo(function OrderFormDropdown(props: Props) {
  const { data, active, onChange, titleChooser } = props;
  const { setChooserData } = useStores().utilsStore;
  const choose = () => {
    Keyboard.dismiss();
    setChooserData({
      title: titleChooser,
      data: data.map(({ title, type }) => ({
        title,
        active: type === active,
        onPress: () => onChange(type),
      })),
    });
  };
  return (
    <Dropdown name={titleChooser} title={data.find(({ type }) => type === active)?.title} onPress={choose} />
  );
});

/**
 * Field that shows the order type. `onOrderChange` is called when the user presses the field, and must open the list of
 * order types.
 */
export const OrderTypeDropdown = (props: { orderType: OrderType; onOrderChange: () => void }) => (
  <Dropdown
    name="advanced_trading:order_type"
    title={ORDERS.find(({ type }) => type === props.orderType)?.title}
    onPress={props.onOrderChange}
  />
);

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: scaleWidth(6),
    minHeight: scaleHeight(44),
    paddingHorizontal: scaleWidth(10),
    borderWidth: 1,
    borderRadius: scaleHeight(8),
    borderColor: COLORS.MARTINIQUE,
    backgroundColor: COLORS.PORT_GORE_LIGHT,
  },
  text: { ...TEXT.detail, flexShrink: 1, color: COLORS.WHITE },
});
