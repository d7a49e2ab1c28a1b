/** Response body of a rejected request. Which fields it has depends on the operation. */
export type ErrorBody = { error?: string; errorCode?: string; message?: string };
