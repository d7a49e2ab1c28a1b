/*
 * Leads the user through the steps of a gift: occasion, asset, amount, summary and success. The
 * occasions are loaded first, and until there is one to show, a notice takes the place of the
 * steps. The draft, the current step and the asset search live here, because each step is
 * unmounted when another is drawn. Steps report changes through callbacks, and the summary step
 * triggers the request built from the draft.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { giveGift } from '@/actions/gifts/give_gift';
import type { ActiveGiftEvent } from '@/api/records/transfers';
import { LoadingNotice } from '@/components/loading_notice';
import { CardPage } from '@/components/wrappers/card_page';
import { useAccountData } from '@/listeners/use_account_data';
import { useBackHandler } from '@/listeners/use_back_handler';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { animateLayout } from '@/platform/layout_animation';
import { OmsService } from '@/services/oms_service';
import { parseNonEmptyList, parseReply } from '@/services/parse_list';
import { RestApiService } from '@/services/rest_api_service';
import { useStores } from '@/stores/context';
import { recordParser, requiredText } from '@/utils/parse_record';
import { AmountStep } from './amount_step';
import { AssetStep } from './asset_step';
import {
  createGiftRequest,
  type GiftDraft,
  getRecipient,
  NEW_GIFT,
  SendGiftStep as Step,
} from './gift_draft';
import { OccasionStep } from './occasion_step';
import { SuccessStep } from './success_step';
import { SummaryStep } from './summary_step';

/** Parses an occasion for gifts. Rejects occasions without gift cards, because each gift needs a card. */
const parseOccasion = recordParser<ActiveGiftEvent>({
  event: requiredText,
  templates: parseNonEmptyList(requiredText),
});

const fetchOccasions = async () => {
  const { transferFundsApi } = RestApiService;
  return parseReply(await transferFundsApi.transferFundsGetActiveGiftEvents(), parseOccasion, 'event');
};

/** Sends crypto as a gift, together with a gift card. */
export const SendGiftModal = observer(() => {
  const appStore = useStores();
  const { goBack } = useAppNavigation();
  const { data: occasions, ...loadState } = useAccountData(fetchOccasions);
  const [step, setStep] = useState(Step.ChoosingEvent);
  const [gift, setGift] = useState(NEW_GIFT);
  const [assetQuery, setAssetQuery] = useState('');

  const occasion = occasions?.[gift.occasion];
  const product = OmsService.getProduct(gift.productId);
  // Merges into the latest draft, so that several changes before the next render don't overwrite
  // each other.
  const change = (part: Partial<GiftDraft>) => setGift((known) => ({ ...known, ...part }));
  const showStep = (next: Step) => {
    Keyboard.dismiss();
    animateLayout();
    setStep(next);
  };
  // Clears the amount, so one entered for an asset isn't carried over to another. `step - 1`
  // relies on the consecutive values of the enum: Summary, 3, leads to Sending, 2.
  const back = () => {
    change({ amount: '' });
    showStep(step - 1);
  };
  // Returning true marks the press as handled. Between the first step and success that holds even
  // while the loader is visible, so the press is swallowed and the user stays on the step. On the
  // first and last steps the default action applies.
  useBackHandler(() => {
    const isBetween = step > Step.ChoosingEvent && step < Step.Success;
    if (isBetween && !appStore.utilsStore.isLoaderVisible) back();
    return isBetween;
  });

  // The hooks must stay above this return, because React needs the same hooks in each render. A
  // load problem comes first; a loaded but empty list gives `gifts:no_occasions`; during loading
  // `problem` stays undefined.
  if (!occasions || !occasion) {
    const problem = loadState.problem ?? (occasions && 'gifts:no_occasions');
    return (
      <CardPage title="gifts:send_gift">
        <LoadingNotice {...loadState} problem={problem} />
      </CardPage>
    );
  }

  // Success is shown only for 'done', and 'lost' leaves the screen. After another outcome the
  // summary stays open with the draft intact.
  const send = async () => {
    const outcome = await giveGift(appStore, createGiftRequest(gift, occasion));
    if (outcome === 'done') showStep(Step.Success);
    if (outcome === 'lost') goBack();
  };

  // The amount and summary steps need a known product. If `getProduct` finds none, the occasion
  // step is drawn instead.
  const drawStep = () => {
    if (step === Step.ChoosingAsset) {
      const choose = (productId: number) => {
        change({ productId });
        showStep(Step.Sending);
      };
      return <AssetStep query={assetQuery} setQuery={setAssetQuery} back={back} choose={choose} />;
    }
    if (step === Step.Sending && product) {
      const onChange = (amount: string) => change({ amount });
      const next = () => showStep(Step.Summary);
      return (
        <AmountStep product={product} amount={gift.amount} onChange={onChange} back={back} next={next} />
      );
    }
    if (step === Step.Summary && product)
      return <SummaryStep gift={gift} event={occasion.event} product={product} back={back} send={send} />;
    if (step === Step.Success) return <SuccessStep email={getRecipient(gift)} close={goBack} />;
    return (
      <OccasionStep
        gift={gift}
        change={change}
        occasions={occasions}
        next={() => showStep(Step.ChoosingAsset)}
      />
    );
  };
  return drawStep();
});
