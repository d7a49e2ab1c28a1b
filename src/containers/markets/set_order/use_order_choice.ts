import { type RouteProp, useRoute } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import type { RouteParams } from '@/navigation/routes/route_params';
import { ORDERS } from '@/services/trading/order_options';
import { type OrderSide, OrderType } from '@/services/trading/order_vocabulary';
import { useStores } from '@/stores/context';
import { BigNumber } from '@/utils/decimal';
import type { OrderPrefill } from '../trading_view/chart_page';

/**
 * Holds the side, type and price of the order that the user is entering. The user can choose them above the form, in
 * the order book and on the chart.
 */
export function useOrderChoice(priceDecimals: number) {
  const { params } = useRoute<RouteProp<RouteParams, 'SetOrder'>>();
  const { setChooserData } = useStores().utilsStore;
  const [side, setSide] = useState<OrderSide>(params.side);
  const [orderType, setOrderType] = useState<OrderType>(params.orderType || OrderType.Market);
  const [defaultPriceLimit, setDefaultPriceLimit] = useState(
    params.price ? { price: params.price } : undefined,
  );
  // Forget the price from the order book or the chart once the order form has filled it in. Otherwise, the price would
  // reappear whenever the user changes the order type.
  useEffect(() => setDefaultPriceLimit(undefined), [orderType]);
  const offerPrice = useCallback((price: string) => setDefaultPriceLimit({ price }), []);

  return {
    side,
    setSide,
    orderType,
    chooseType() {
      Keyboard.dismiss();
      setChooserData({
        title: 'advanced_trading:order_type',
        isDark: true,
        data: ORDERS.map(({ title, type }) => ({
          title,
          active: type === orderType,
          onPress: () => setOrderType(type),
        })),
      });
    },
    defaultPriceLimit,
    offerPrice,
    takePrefill({ type, side: prefilled, price }: OrderPrefill) {
      setOrderType(type);
      setSide(prefilled);
      if (price) offerPrice(new BigNumber(price).dp(priceDecimals).toFormat());
    },
  };
}
