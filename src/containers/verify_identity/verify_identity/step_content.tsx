import dayjs from 'dayjs';
import { useState } from 'react';
import { BaseText } from '@/components/text/base_text';
import { COLORS } from '@/config/theme';
import { Address } from '@/shared/people/personal_data/address/address';
import { isAddressComplete } from '@/shared/people/personal_data/address/address_record';
import { FinancialInformation } from '@/shared/people/personal_data/financial/financial_information';
import { AdditionalInformation } from '@/shared/people/personal_data/occupation/additional_information';
import { stepStyles } from '../page/step_styles';
import { DateStep } from '../steps/date_step';
import { NameStep } from '../steps/name_step';
import { PhoneStep } from '../steps/phone_step';
import { QuestionnaireStep } from '../steps/questionnaire_step';
import { ReviewInformation } from '../steps/review_information';
import { TrustedExplanation } from '../trusted_screen/trusted_explanation';
import { createVerifyRequest } from './answers';
import type { Wizard } from './use_wizard';
import { VerifyStep } from './verify_step';

/** Minimum age in years for an account. Some provinces have a higher limit. */
const MINIMUM_AGE = 18;

/** Shows the questions of one verification step. */
export function StepContent({ step, wizard }: { step: VerifyStep; wizard: Wizard }) {
  const { answers, change } = wizard;
  const [latestBirthDate] = useState(() => dayjs().subtract(MINIMUM_AGE, 'year').toDate());
  switch (step) {
    case VerifyStep.Name:
      return <NameStep {...answers} change={change} />;
    case VerifyStep.Date:
      return <DateStep dob={answers.dob} latest={latestBirthDate} change={change} />;
    case VerifyStep.UserAddress:
      return (
        <>
          <Address address={answers.address} setAddress={(address) => change({ address })} />
          {isAddressComplete(answers.address) && !answers.address.address ? (
            <BaseText textKey="verify_identity:address_step.pick_first" style={stepStyles.hint} />
          ) : null}
        </>
      );
    case VerifyStep.Phone:
      return <PhoneStep {...answers} change={change} />;
    case VerifyStep.AdditionalInformation:
      return <AdditionalInformation answers={answers} change={change} />;
    case VerifyStep.FinancialInformation:
      return (
        <FinancialInformation
          {...answers}
          setAnnualIncome={(annualIncome) => change({ annualIncome })}
          setNetAssets={(netAssets) => change({ netAssets })}
          setNetFinancialAssets={(netFinancialAssets) => change({ netFinancialAssets })}
        />
      );
    case VerifyStep.ReviewInfo:
      return <ReviewInformation request={createVerifyRequest(answers)} setStep={wizard.goTo} />;
    case VerifyStep.TrustedContact:
      return <TrustedExplanation color={COLORS.WHITE} />;
    case VerifyStep.Questionnaire:
      return <QuestionnaireStep finalAction={wizard.finish} />;
  }
}
