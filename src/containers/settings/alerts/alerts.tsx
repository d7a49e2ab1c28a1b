/*
 * Shows the price alerts and opens the page where one is created or changed. `useAlerts` supplies
 * the list, its loading state and the deletion. Pressing a row opens the page with that alert's
 * values and remembers its assets, which the create button then passes on. Both ways hand over
 * `reload` as the callback, through which the page can refresh this list.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { FlatList } from 'react-native';
import type { PriceMovementAlert } from '@/api/records/price_alerts';
import { EmptyNotice } from '@/components/empty_notice';
import { AlertItem } from '@/components/list_items/alert_item/alert_item';
import { CONDITION_TYPES } from '@/components/list_items/alert_item/condition_types';
import { LoadingNotice } from '@/components/loading_notice';
import { BaseWrapper } from '@/components/wrappers/base_wrapper';
import { SCREENS_CONFIG } from '@/config/screens_config';
import type { SetAlertParams } from '@/navigation/routes/route_params';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { OmsService } from '@/services/oms_service';
import { CreateButton } from '../create_button';
import { listStyles } from '../list_styles';
import { useAlerts } from './use_alerts';

/** Lists the price alerts, including those that have already notified the user. */
export const Alerts = observer(() => {
  const { navigate } = useAppNavigation();
  const { alerts, remove, reload, problem, isLoading } = useAlerts();
  /** Assets of the price alert that the user edited last. They are preselected in a new price alert. */
  const [pair, setPair] = useState<SetAlertParams>();

  // `callback` stands after the spread, so it wins over a callback in `params`.
  const open = (params: SetAlertParams) =>
    navigate(SCREENS_CONFIG.SETTINGS.SET_ALERT, { ...params, callback: reload });
  // Remembers the assets as soon as the row is pressed, so they are preselected in the next new
  // alert even if the user leaves the page without saving.
  const edit = (item: PriceMovementAlert) => {
    const { _id, instrumentSymbol, condition, emailNotification, smsNotification, type } = item;
    const assets = getAssets(instrumentSymbol);
    setPair(assets);
    open({
      ...assets,
      isUpdating: true,
      id: _id,
      defaultValue: condition.value,
      defaultCondition: condition.type,
      notification: { emailNotification, smsNotification, type },
    });
  };

  // Used in two places. While `alerts` is undefined, it replaces the list. If a problem occurs
  // when alerts are already there, it becomes the list's header, so the user can still see and use
  // them.
  const notice = <LoadingNotice problem={problem} isLoading={isLoading} reload={reload} />;
  return (
    <BaseWrapper withoutScroll backButton title="alerts:title">
      {alerts ? (
        <FlatList
          data={alerts}
          keyExtractor={({ _id }) => _id}
          renderItem={({ item, index }) => (
            <AlertItem
              id={item._id}
              abbreviation={item.instrumentSymbol}
              textKey={CONDITION_TYPES.find((one) => one.enum === item.condition.type)?.textKey ?? ''}
              conditionType={item.condition.type}
              value={item.condition.value}
              date={item.createdAt}
              active={item.status === 'WORKING'}
              last={index === alerts.length - 1}
              onPress={() => edit(item)}
              remove={remove}
            />
          )}
          ListHeaderComponent={problem ? notice : null}
          ListEmptyComponent={<EmptyNotice textKey="alerts:no_alerts" />}
          contentContainerStyle={listStyles.list}
        />
      ) : (
        notice
      )}
      <CreateButton text="alerts:create_new" onPress={() => open({ ...pair })} />
    </BaseWrapper>
  );
});

/**
 * Splits an instrument's symbol into the symbols of its two assets, such as "BTCCAD" into "BTC" and "CAD". If the
 * instrument is no longer traded, assumes that the first symbol has three letters.
 */
function getAssets(symbol: string): SetAlertParams {
  // Both parts fall back separately to cutting the symbol after its third letter. Without an
  // instrument, "ETHCAD" becomes "ETH" and "CAD", whereas "ABCDCAD" becomes "ABC" and "DCAD".
  // Longer symbols are therefore split correctly only while the instrument is known.
  const instrument = OmsService.getInstrument(symbol);
  return {
    defaultAsset: instrument?.product1Symbol ?? symbol.slice(0, 3),
    defaultFiatAsset: instrument?.product2Symbol ?? symbol.slice(3),
  };
}
