import { StyleSheet, View } from 'react-native';
import { RoundCheckBox } from '@/components/checkboxes/round_check_box';
import { BaseText } from '@/components/text/base_text';
import { INK, TEXT } from '@/config/theme';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { TIME_IN_FORCE_ITEMS } from '@/services/trading/order_options';
import { OrderType, PegPriceType } from '@/services/trading/order_vocabulary';
import type { TextKey } from '@/translations';
import type { useAdvancedOrder } from './use_advanced_order';

type Props = Pick<ReturnType<typeof useAdvancedOrder>, 'state' | 'edit'> & {
  /** There is no room for them beside the keyboard. */
  areTimesHidden: boolean;
};

const WITH_TIME = [OrderType.Limit, OrderType.StopLimit, OrderType.TrailingStopLimit];
const WITH_PEG = [OrderType.TrailingStopMarket, OrderType.TrailingStopLimit];

const PEGS: { title: TextKey; type: PegPriceType }[] = [
  { title: 'advanced_trading:peg_price_options.last', type: PegPriceType.Last },
  { title: 'advanced_trading:peg_price_options.bid', type: PegPriceType.Bid },
  { title: 'advanced_trading:peg_price_options.ask', type: PegPriceType.Ask },
];

export function OrderChoices({ state, edit, areTimesHidden }: Props) {
  const { chosenOrderType, chosenPeg, chosenTimeInForce } = state;
  return (
    <>
      {WITH_TIME.includes(chosenOrderType) && !areTimesHidden ? (
        <Choice
          title="advanced_trading:exchange_modal.time_in_force.time_in_force"
          options={TIME_IN_FORCE_ITEMS}
          chosen={chosenTimeInForce}
          choose={(type) => edit({ chosenTimeInForce: type })}
        />
      ) : null}
      {WITH_PEG.includes(chosenOrderType) ? (
        <Choice
          title="advanced_trading:peg_price"
          options={PEGS}
          chosen={chosenPeg}
          choose={(type) => edit({ chosenPeg: type })}
        />
      ) : null}
    </>
  );
}

type ChoiceProps<Type> = {
  title: TextKey;
  options: readonly { title: TextKey; type: Type }[];
  chosen: Type;
  choose: (type: Type) => void;
};

const TOUCH_HEIGHT = { top: 10, bottom: 10 };

const Choice = <Type extends number>({ title, options, chosen, choose }: ChoiceProps<Type>) => (
  <View accessibilityRole="radiogroup">
    <BaseText textKey={title} style={styles.title} />
    <View style={styles.options}>
      {options.map((option) => (
        <RoundCheckBox
          key={option.type}
          text={option.title}
          isChecked={option.type === chosen}
          onPress={() => choose(option.type)}
          hitSlop={TOUCH_HEIGHT}
        />
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  title: { ...TEXT.caption, marginBottom: scaleHeight(10), color: INK.quiet },
  options: { flexDirection: 'row', flexWrap: 'wrap', columnGap: scaleWidth(18), rowGap: scaleHeight(14) },
});
