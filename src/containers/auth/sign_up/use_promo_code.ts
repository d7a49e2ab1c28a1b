import { useEffect, useState } from 'react';
import { RestApiService } from '@/services/rest_api_service';
import { useStores } from '@/stores/context';

/** Keeps the promotion code of the sign-up form, initially the one from a link, and checks whether it is valid. */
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
      () => undefined, // A code that couldn't be checked isn't sent.
    );
    return () => {
      isLatest = false;
      setIsValid(false);
    };
  }, [code]);

  return { typed, code, isValid, change: setTyped };
}
