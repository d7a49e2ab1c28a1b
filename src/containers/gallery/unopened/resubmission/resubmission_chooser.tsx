import dayjs from 'dayjs';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { getAccountStanding } from '@/actions/gates/account_standing';
import { LinkButton } from '@/components/buttons/link_button';
import { PopupModal } from '@/components/modals/popup_modal';
import { scaleHeight } from '@/platform/scale';
import { useStores } from '@/stores/context';
import { AnnualReviewModal } from '../annual_review_modal/annual_review_modal';
import { checkResubmission, delayResubmission, resubmitDocuments } from './resubmission';

const nothing = () => undefined;

/**
 * Returns true if the user hasn't postponed the request for new identity documents, or if the postponement ends in less
 * than one day.
 */
const isPostponementOver = (until?: string) =>
  until === undefined || dayjs(until).subtract(1, 'day').isBefore(dayjs());

/**
 * Asks for new identity documents if the exchange has requested them. If the yearly review is due, asks the user to
 * complete the review instead. Not used by any screen yet.
 */
export const ResubmissionChooser = observer(function ResubmissionChooser() {
  const appStore = useStores();
  const { userStore, utilsStore } = appStore;
  const { userData } = userStore;
  const { isReviewDue } = getAccountStanding(userData);
  const [isReviewShown, setReviewShown] = useState(isReviewDue);
  const [isPostponed, setPostponed] = useState(false);
  const [isBusy, setBusy] = useState(false);
  useEffect(() => void checkResubmission(appStore), [appStore]);

  if (userData && isReviewDue)
    return <AnnualReviewModal userData={userData} isVisible={isReviewShown} setIsVisible={setReviewShown} />;

  const { idResubmissionDelayCounter: delays, idResubmissionDelayedUntil: until } = userData ?? {};
  const isAsked = utilsStore.resubmissionLink !== '' && isPostponementOver(until);
  const resubmit = async () => {
    setBusy(true);
    await resubmitDocuments(appStore);
    setBusy(false);
  };
  const postpone = () => {
    setPostponed(true);
    // If the postponement can't be saved, the app asks for new identity documents again at its next start.
    delayResubmission(appStore).catch(nothing);
  };
  return (
    <PopupModal
      hideCloseButton
      isVisible={isAsked && !isBusy && !isPostponed}
      onHide={nothing}
      onPress={resubmit}
      title="resubmission:title"
      textKey="resubmission:description"
      buttonText="common:continue"
      bottomRender={
        delays !== undefined && delays < 1 ? (
          <LinkButton text="resubmission:delay_text" onPress={postpone} style={styles.delay} />
        ) : null
      }
    />
  );
});

const styles = StyleSheet.create({
  delay: { marginTop: scaleHeight(8), marginBottom: -scaleHeight(10) },
});
