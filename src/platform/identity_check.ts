export interface IdentityCheck {
  token: string;
  /** Fetches a new token when the first has expired. */
  renewToken(): Promise<string>;
  onStatus(previous: string, current: string): void;
  onLog(message: string): void;
}

/** Shows the identity-verification service's own screens. Gives its last status; rejects when they cannot open. */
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
