export interface IdentityCheck {
  token: string;
  /** Fetches a new token for the identity-verification service after `token` has expired. */
  renewToken(): Promise<string>;
  onStatus(previous: string, current: string): void;
  onLog(message: string): void;
}

/**
 * Opens the screens of the identity-verification service. Resolves with the final status of the identity check, and
 * rejects if the screens can't open.
 */
export async function openIdentityCheck(check: IdentityCheck): Promise<{ status: string }> {
  const { default: SNSMobileSDK } = await import('@sumsub/react-native-mobilesdk-module');
  return SNSMobileSDK.init(check.token, check.renewToken)
    .withHandlers({
      onStatusChanged: ({ prevStatus, newStatus }) => check.onStatus(prevStatus, newStatus),
      onLog: ({ message }) => check.onLog(message),
    })
    .withDebug(false)
    .withLocale('en')
    .build()
    .launch();
}
