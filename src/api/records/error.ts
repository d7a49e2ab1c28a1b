/** Body of a rejected request. Its fields depend on the operation. */
export type ErrorBody = { error?: string; errorCode?: string; message?: string };
