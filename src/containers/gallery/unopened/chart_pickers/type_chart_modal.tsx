/*
 * Lists the chart types as radio rows in a sheet. The component keeps no selection of its own:
 * `isCandle` marks the current row, and a press reports the row's type to the parent, which
 * updates the value and hides the sheet.
 */
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { images } from '@/assets/images';
import { RadioPoint } from '@/components/list_items/base_row/radio_point';
import { WheelSheet } from '@/components/modals/currency_choosing_modal/symbol_sheet';
import { BaseText } from '@/components/text/base_text';
import { SIZES, TEXT } from '@/config/theme';
import { animateLayout } from '@/platform/layout_animation';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { i18n, type TextKey } from '@/translations';

type Props = {
  isVisible: boolean;
  hide: () => void;
  isCandle: boolean;
  /** Called with the chosen chart type, even if it is the current one. This function must also hide the sheet. */
  confirm: (isCandle: boolean) => void;
};

/**
 * `pictures` holds keys of `images`, so a misspelt name fails to compile.
 */
type Row = { label: TextKey; isCandle: boolean; pictures: (keyof typeof images)[] };
/**
 * Rows appear in this order. Their labels also serve as React keys and must differ.
 */
const TYPES: Row[] = [
  { label: 'advanced_trading:candle_chart', isCandle: true, pictures: ['greenCandle', 'redCandle'] },
  { label: 'advanced_trading:line_chart', isCandle: false, pictures: ['lineChartIcon'] },
];

/** Sheet from which the user chooses between a candle chart and a line chart. Not used by any screen yet. */
export const TypeChartModal = ({ isVisible, hide, isCandle, confirm }: Props) => (
  <WheelSheet canSwipe title="advanced_trading:chart_type" isVisible={isVisible} hide={hide}>
    {TYPES.map((type) => (
      <TouchableOpacity
        key={type.label}
        accessibilityLabel={i18n.t(type.label)}
        accessibilityRole="radio"
        aria-checked={type.isCandle === isCandle}
        activeOpacity={0.7}
        onPress={() => {
          // Comes before `confirm`, so that the animation is already set up when the parent
          // changes the layout.
          animateLayout();
          confirm(type.isCandle);
        }}
        style={styles.row}
      >
        <RadioPoint isOn={type.isCandle === isCandle} />
        <BaseText textKey={type.label} style={styles.label} />
        {type.pictures.map((picture) => (
          <Image key={picture} source={images[picture]} />
        ))}
      </TouchableOpacity>
    ))}
    <View style={styles.foot} />
  </WheelSheet>
);

/**
 * A row is at least 44 high, even where scaling makes 56 smaller than that. The label takes the
 * free width and pushes the pictures to the end of the row.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleWidth(12),
    minHeight: Math.max(44, scaleHeight(56)),
    paddingHorizontal: scaleWidth(20),
  },
  label: { ...TEXT.row, flex: 1 },
  foot: { height: SIZES.SHEET_FOOT },
});
