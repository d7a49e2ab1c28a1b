/*
 * Holds the draft of a recurring purchase and connects the asset line, amount, schedule and asset
 * sheet to it. These report partial changes, which are merged into the draft. The chosen product
 * determines the instrument, whose limits and id are used for the request. Confirming checks the
 * limits, builds the request and saves it, and the screen closes only if saving succeeds.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Keyboard, StyleSheet, TouchableOpacity, View } from 'react-native';
import { saveSubscription } from '@/actions/recurring/save_subscription';
import { BaseButton } from '@/components/buttons/base_button';
import { LoadingNotice } from '@/components/loading_notice';
import { AnnouncedText } from '@/components/text/announced_text';
import { BaseText } from '@/components/text/base_text';
import { BaseWrapper } from '@/components/wrappers/base_wrapper';
import { KeyboardWrapper } from '@/components/wrappers/keyboard_wrapper';
import { PageFooter } from '@/components/wrappers/page_footer';
import { COLORS, INK, TEXT } from '@/config/theme';
import type { RouteParams } from '@/navigation/routes/route_params';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { alert } from '@/platform/alert';
import { scaleHeight, scaleWidth } from '@/platform/scale';
import { OmsService } from '@/services/oms_service';
import { useStores } from '@/stores/context';
import { i18n, phrase } from '@/translations';
import { ChooseAssetRecurring } from '../choose_asset_recurring';
import { FigureField } from '../figure_field';
import { AssetLine } from './asset_line';
import {
  chooseAsset,
  createRecurringDraft,
  createRecurringRequest,
  getChosenProducts,
  getLimitProblem,
  isComplete,
  type RecurringDraft,
} from './recurring_draft';
import { ScheduleFields } from './schedule_fields';
import { useRecurringInstruments } from './use_recurring_instruments';

/**
 * These are strings because the draft keeps the amount as text. Pressing one replaces whatever was
 * typed.
 */
const AMOUNTS = ['100', '250', '500', '1000'];

/** Form for buying an asset automatically every day, week or month. Also edits existing recurring purchases. */
export const RecurringPurchase = observer(() => {
  const appStore = useStores();
  const { goBack } = useAppNavigation();
  const { params: stored } = useRoute<RouteProp<RouteParams, 'RecurringPurchase'>>();
  // The initializer runs only on the first render, so `opened` keeps the values from when the
  // screen was opened. `createRecurringRequest` compares the draft with it to detect a changed
  // schedule, so it must not follow later edits.
  const [opened] = useState(() => createRecurringDraft(stored));
  const [draft, setDraft] = useState(opened);
  // Without a product in the route, the asset sheet opens right away, although the draft already
  // falls back to the first configured product.
  const [isChoosing, setIsChoosing] = useState(!stored?.productId);
  const { instruments, ...loadState } = useRecurringInstruments();

  const product = OmsService.getProduct(draft.productId);
  // Undefined while the instruments are missing, and also if none of them belongs to the product.
  // Only the second case shows the "not open" text, but both disable the confirm button.
  const instrument = instruments?.find(({ product1Id }) => product1Id === product?.productId);
  // Merges into the latest draft rather than the rendered one, so several changes before the next
  // render don't overwrite each other.
  const change = (part: Partial<RecurringDraft>) => setDraft((known) => ({ ...known, ...part }));

  const confirm = async () => {
    const { type } = draft;
    // The button is already disabled in these cases. The check also narrows the types, because the
    // request needs a defined `type` and instrument.
    if (!instrument || !type) return;
    Keyboard.dismiss();
    // The limits aren't part of `isComplete`. With a minimum of 10, an amount of 5 therefore
    // leaves the button enabled, and pressing it shows an alert that names the minimum.
    const problem = getLimitProblem(draft, instrument);
    if (problem) return alert(i18n.t(problem));
    const request = createRecurringRequest({ ...draft, type }, instrument, { stored, opened });
    // The id is passed separately because the request doesn't contain it. It is undefined if the
    // purchase isn't stored yet. After a falsy result, the screen stays open with the draft
    // unchanged.
    if (await saveSubscription(appStore, request, stored?._id)) goBack();
  };

  // Used in the form and in the asset sheet, because the sheet can be open while the instruments
  // are still loading.
  const notice = <LoadingNotice {...loadState} style={styles.notice} />;
  return (
    <KeyboardWrapper verticalOffset={0}>
      <BaseWrapper
        backButton
        bounces={false}
        title="recurring_purchase:title"
        contentContainerStyle={styles.content}
      >
        <AssetLine
          products={getChosenProducts(draft)}
          onPress={() => {
            Keyboard.dismiss();
            setIsChoosing(true);
          }}
        />
        {instruments && product && !instrument ? (
          <AnnouncedText style={styles.problem}>
            {i18n.t('recurring_purchase:not_open', { symbol: product.symbol })}
          </AnnouncedText>
        ) : null}
        {instruments ? null : notice}
        <FigureField
          label="recurring_purchase:set_amount"
          value={draft.amount}
          decimals={2}
          onChange={(amount) => change({ amount })}
          unit={<BaseText textKey="currency:cad" style={styles.unit} />}
        />
        <View style={styles.amounts}>
          <BaseText textKey="currency:cad" style={styles.unit} />
          {AMOUNTS.map((amount) => (
            <TouchableOpacity
              key={amount}
              accessibilityRole="button"
              activeOpacity={0.7}
              onPress={() => change({ amount })}
              style={styles.amount}
            >
              <BaseText textKey={phrase(amount)} style={TEXT.label} />
            </TouchableOpacity>
          ))}
        </View>
        <ScheduleFields draft={draft} change={change} />
      </BaseWrapper>
      <PageFooter>
        <BaseButton
          gradient
          text={stored?._id ? 'recurring_purchase:edit' : 'advanced_trading:confirm'}
          disabled={!instrument || !isComplete(draft)}
          onPress={confirm}
        />
      </PageFooter>
      <ChooseAssetRecurring
        isVisible={isChoosing}
        hide={() => setIsChoosing(false)}
        instruments={instruments ?? []}
        notice={instruments ? undefined : notice}
        selectProduct={(productId) => {
          // Also clears `items`, so a stored purchase of several assets becomes one that spends
          // 100 percent on the chosen asset.
          change(chooseAsset(productId));
          setIsChoosing(false);
        }}
      />
    </KeyboardWrapper>
  );
});

const styles = StyleSheet.create({
  content: { gap: scaleHeight(16), paddingTop: scaleHeight(14), paddingBottom: scaleHeight(20) },
  problem: { ...TEXT.detail, textAlign: 'center', color: INK.fall },
  notice: { flexGrow: 0 },
  unit: { ...TEXT.row, color: INK.quiet },
  amounts: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(8) },
  amount: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    height: 44,
    borderRadius: scaleHeight(10),
    backgroundColor: COLORS.MYSTIC_05,
  },
});
