import { useEffect, useState } from 'react';
import { RestApiService } from '@/services/rest_api_service';
import { useStores } from '@/stores/context';

/** The promotion code in the field, which may have come with a link, and whether the back end takes it. */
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
      () => undefined, // a code that could not be checked is not sent
    );
    return () => {
      isLatest = false;
      setIsValid(false);
    };
  }, [code]);

  return { typed, code, isValid, change: setTyped };
}
