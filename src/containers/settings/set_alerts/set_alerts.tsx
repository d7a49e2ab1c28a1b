/*
 * Holds one draft of a price alert and lets the figure field, the condition row and the two
 * choosing modals edit it. Every edit goes through `change`, which merges a partial draft and
 * closes an open modal. The route parameters decide whether the form starts from an existing
 * alert, which texts it shows and how it saves. Saving is possible only while `canSave` accepts
 * the draft, and the screen is left only after the save has succeeded.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { BaseButton } from '@/components/buttons/base_button';
import { CurrencyChoosingModal } from '@/components/modals/currency_choosing_modal/currency_choosing_modal';
import { FiatChoosingModal } from '@/components/modals/fiat_choosing_modal';
import { BaseText } from '@/components/text/base_text';
import { CardPage } from '@/components/wrappers/card_page';
import { COLORS, FONTS, INK, TEXT } from '@/config/theme';
import type { RouteParams } from '@/navigation/routes/route_params';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { FigureField } from '../figure_field';
import {
  canSave,
  createAlertDraft,
  getAssetChoices,
  getCurrencyChoices,
  getQuoteCurrency,
} from './alert_draft';
import { ConditionRow } from './condition_row';
import { SymbolChip } from './symbol_chip';
import { useSaveAlert } from './use_save_alert';

/** Form for creating or editing a price alert. */
export const SetAlerts = observer(() => {
  const { goBack } = useAppNavigation();
  const { params } = useRoute<RouteProp<RouteParams, 'SetAlert'>>();
  // Runs for the first render only. Parameters that change later don't overwrite what the user has
  // entered.
  const [draft, setDraft] = useState(() => createAlertDraft(params));
  // One value for both modals, so they can't be open at the same time. Undefined means that both
  // are closed.
  const [open, setOpen] = useState<'asset' | 'fiat'>();
  const { asset, fiat, condition, value } = draft;
  const saveAlert = useSaveAlert(params);
  // Worked out once, when the screen opens, because the choice of assets doesn't depend on the
  // draft. The currencies below do, so they are computed on each render.
  const [assets] = useState(getAssetChoices);
  // With fewer than two entries there is nothing to choose, and the currency chip gets no press
  // handler. This holds for every asset except BTC, whose list can be longer.
  const currencies = getCurrencyChoices(draft);

  // An empty part is allowed: it leaves the values as they are and just closes the modal.
  const change = (part: Partial<typeof draft>) => {
    setOpen(undefined);
    setDraft({ ...draft, ...part });
  };
  // Returns a handler instead of acting at once, so it can be called while rendering to prepare
  // the handlers of the two chips.
  const choose = (part: typeof open) => () => {
    Keyboard.dismiss();
    setOpen(part);
  };
  const save = async () => {
    Keyboard.dismiss();
    // After a failed save the form stays open with the draft unchanged, so the user can press the
    // button again.
    if (await saveAlert(draft)) goBack();
  };

  // Confirming the asset that is already selected passes an empty change. Otherwise an alert for
  // BTC in USDT would lose its currency to the result of `getQuoteCurrency`. A different asset
  // always replaces both symbols together, because the old currency may have no market with it.
  return (
    <>
      <CardPage
        title="alerts:set_alert.title"
        aside={<SymbolChip symbol={asset} />}
        contentContainerStyle={styles.content}
        footer={
          <BaseButton
            gradient
            text={params?.isUpdating ? 'common:update' : 'common:create'}
            disabled={!canSave(draft)}
            onPress={save}
          />
        }
      >
        <FigureField
          isGrouped
          label="alerts:set_alert.condition_value"
          value={value}
          onChange={(text) => change({ value: text })}
        />
        <BaseText capitalize textKey="alerts:set_alert.asset" style={styles.label} />
        <View style={styles.pair}>
          <SymbolChip symbol={asset} onPress={choose('asset')} />
          <View style={styles.dot} />
          <SymbolChip symbol={fiat} onPress={currencies.length > 1 ? choose('fiat') : undefined} />
        </View>
        <BaseText capitalize textKey="alerts:set_alert.condition" style={styles.label} />
        <ConditionRow chosen={condition} onChoose={(type) => change({ condition: type })} />
      </CardPage>
      <CurrencyChoosingModal
        isVisible={open === 'asset'}
        hide={() => setOpen(undefined)}
        symbols={assets}
        defaultActive={asset}
        confirm={(symbol) =>
          change(symbol === asset ? {} : { asset: symbol, fiat: getQuoteCurrency(symbol) })
        }
      />
      <FiatChoosingModal
        isVisible={open === 'fiat'}
        hide={() => setOpen(undefined)}
        symbols={currencies}
        defaultActive={fiat}
        confirm={(symbol) => change({ fiat: symbol })}
      />
    </>
  );
});

const styles = StyleSheet.create({
  content: { gap: scaleHeight(10), paddingBottom: scaleHeight(16) },
  label: { ...TEXT.caption, marginTop: scaleHeight(14), fontFamily: FONTS.MEDIUM, color: INK.quiet },
  pair: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(8) },
  dot: { width: 4, height: 4, borderRadius: 2, backgroundColor: COLORS.REGENT_GRAY },
});
