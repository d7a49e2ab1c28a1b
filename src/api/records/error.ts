/** The body of a refused call; which fields it has depends on the operation. */
export type ErrorBody = { error?: string; errorCode?: string; message?: string };
