/*
 * Chooses what the user sees from the wizard's current place: a waiting page, a notice that
 * nothing is due, or one of the numbered steps. The wizard holds the place and the answers, and
 * the verification logic builds on it to handle the phone code, the final agreement and the
 * notices. The sheets and modals are siblings of the step's page, so they stay mounted when the
 * step changes.
 */
import { observer } from 'mobx-react-lite';
import { BaseButton } from '@/components/buttons/base_button';
import { AccountExistsModal } from '@/components/modals/verification_notices/account_exists_modal';
import { AlternativePhoneModal } from '@/components/modals/verification_notices/alternative_phone_modal';
import { QuestionnaireDisclaimer } from '@/components/modals/verification_notices/questionnaire_disclaimer';
import { VulnerableModal } from '@/components/modals/verification_notices/vulnerable_modal';
import { useKeyboard } from '@/listeners/use_keyboard';
import { ChannelPicker } from '@/shared/people/personal_data/phone_code/channel_picker';
import { PhoneCodeSheet } from '@/shared/people/personal_data/phone_code/phone_code_sheet';
import { useStores } from '@/stores/context';
import { DarkPage } from '../page/dark_page';
import { NothingDue } from '../steps/nothing_due';
import { TrustedContactFooter } from '../steps/trusted_contact_footer';
import { Waiting } from '../steps/waiting';
import { needsTrustedContact } from './ages';
import { isStepComplete } from './answers';
import { Header } from './header';
import { StepContent } from './step_content';
import { useVerification } from './use_verification';
import { useWizard } from './use_wizard';
import { VerifyStep } from './verify_step';

/**
 * Steps that show a picture. It is hidden while the keyboard is open.
 */
const WITH_PICTURE = [VerifyStep.Name, VerifyStep.Date, VerifyStep.Phone];

/**
 * Verifies a new user's identity in nine steps. Users who have already sent their answers resume at the first
 * incomplete step.
 */
export const VerifyIdentity = observer(function VerifyIdentity() {
  const { userData } = useStores().userStore;
  const { keyboardShown } = useKeyboard(true);
  const wizard = useWizard();
  // Takes the wizard as its argument, so it has to come after it.
  const verification = useVerification(wizard);
  const { place, answers, next } = wizard;

  // Has to precede the check for strings below, because 'documents' is a string too and would
  // otherwise be shown as a reason why nothing is due.
  if (place === undefined || place === 'documents') return <Waiting leave={wizard.back} />;
  // After this line, the place can only be a step number, which the comparisons with steps below
  // rely on.
  if (typeof place === 'string') return <NothingDue reason={place} leave={wizard.leave} />;

  const isComplete = isStepComplete(place, answers);
  const isReview = place === VerifyStep.ReviewInfo;
  const isAddress = place === VerifyStep.UserAddress;
  // Footer of steps 1 to 7. On the review step, a press submits the agreement instead of just
  // moving on to the next step.
  const button = (
    <BaseButton
      gradient
      isOnDark
      text={isReview ? 'verify_identity:agree_continue' : 'verify_identity:continue'}
      disabled={!isComplete}
      onPress={isReview ? verification.agree : next}
    />
  );
  // The stored birth date takes precedence. The typed one is the fallback for a user whose record
  // has none yet.
  const contact = (
    <TrustedContactFooter isRequired={needsTrustedContact(userData?.dob || answers.dob)} next={next} />
  );
  // The key gives every step a fresh page, so that no state of the previous page, such as its
  // scroll position, carries over. Step 7 still gets the button, step 8 gets the trusted contact
  // footer, and step 9 gets no footer. On the address step, the header makes room while the
  // keyboard is open.
  return (
    <>
      <DarkPage
        key={place}
        header={isAddress && keyboardShown ? undefined : <Header step={place} onResetStep={wizard.back} />}
        footer={
          place <= VerifyStep.ReviewInfo ? button : place === VerifyStep.TrustedContact ? contact : null
        }
        hasPicture={WITH_PICTURE.includes(place) && !keyboardShown}
        isLight={place === VerifyStep.Questionnaire}
      >
        <StepContent step={place} wizard={wizard} />
      </DarkPage>
      <ChannelPicker {...verification.phone.picker} />
      <PhoneCodeSheet
        {...verification.phone.sheet}
        is2FARequired={false}
        confirm={verification.confirmVerification}
      />
      <AccountExistsModal {...verification.accountExists} />
      <AlternativePhoneModal {...verification.alternativePhone} />
      <VulnerableModal {...verification.vulnerable} />
      <QuestionnaireDisclaimer
        isVisible={wizard.isDisclaimerVisible}
        onPress={wizard.hideDisclaimer}
        onHide={wizard.finish}
      />
    </>
  );
});
