import { useEffect, useState } from 'react';
import { RestApiService } from '@/services/rest_api_service';
import { useStores } from '@/stores/context';

/**
 * Manages the promotion code of the sign-up form and checks whether the code is valid. A link can provide the initial
 * code.
 */
export function usePromoCode() {
  const { authStore } = useStores();
  const [typed, setTyped] = useState(authStore.promoCode);
  const code = typed.trim();
  const [isValid, setIsValid] = useState(false);

  useEffect(() => {
    if (!code) return;
    let isLatest = true;
    RestApiService.authApi.authValidatePromoCode(code).then(
      (reply) => {
        if (isLatest) setIsValid(Boolean(reply));
      },
      () => undefined, // Ignore the error. A promotion code that couldn't be checked counts as invalid and isn't sent.
    );
    return () => {
      isLatest = false;
      setIsValid(false);
    };
  }, [code]);

  return { typed, code, isValid, change: setTyped };
}
