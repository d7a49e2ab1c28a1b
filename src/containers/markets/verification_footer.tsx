import { memo, useState } from 'react';
import { getPendingStep, type PendingStep } from '@/actions/gates/account_standing';
import { STEP_TEXTS } from '@/actions/gates/step_texts';
import type { UserProfile } from '@/api/records/user';
import { VerifyIdentityModal } from '@/components/modals/verify_identity_modal';
import { WarningTab } from '@/components/tabs/warning_tab';
import { enabledPolicies } from '@/config/enabled_policies';
import { SCREENS_CONFIG } from '@/config/screens_config';
import { URLS } from '@/config/urls';
import { useAccountStanding } from '@/listeners/use_account_standing';
import { useLater } from '@/listeners/use_later';
import { useAppNavigation } from '@/navigation/routes/use_app_navigation';
import { openUrl } from '@/platform/open_url';

const { AUTH, SETTINGS } = SCREENS_CONFIG;
/** Delay in ms before the identity verification opens, so that `VerifyIdentityModal` can close first. */
const PROMPT_EXIT_MS = 400;

/**
 * Shows what prevents the user from trading, and opens the screen where they can resolve it. Renders nothing if the
 * user may trade.
 */
export const VerificationFooter = memo(function VerificationFooter({
  userData,
}: {
  userData: UserProfile | null;
}) {
  const { navigate } = useAppNavigation();
  const later = useLater();
  const [isPromptVisible, setPromptVisible] = useState(false);
  const standing = useAccountStanding(userData);
  const step = getPendingStep(standing);
  if (!step) return null;

  const verify = () => navigate(AUTH.VERIFY_IDENTITY);
  /** Actions for the steps that the user can complete. All other steps must be completed by the exchange. */
  const open: Partial<Record<PendingStep, () => void>> = {
    appeal: () => openUrl(URLS.questionnaire),
    assessment: verify,
    review: () => navigate(SETTINGS.PERSONAL_INFORMATION, { yearlyCheck: true }),
    policies: () => navigate(AUTH.POLICY_DISCLAIMER, { policies: enabledPolicies }),
    identity: () => setPromptVisible(true),
  };
  return (
    <>
      <WarningTab
        title={STEP_TEXTS[step]}
        onPress={open[step]}
        disabled={standing.isUnderReview || !open[step]}
      />
      <VerifyIdentityModal
        isVisible={isPromptVisible}
        hide={() => setPromptVisible(false)}
        onMainButtonPress={() => {
          setPromptVisible(false);
          later(verify, PROMPT_EXIT_MS);
        }}
      />
    </>
  );
});
