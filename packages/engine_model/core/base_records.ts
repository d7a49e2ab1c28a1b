import { number, text, untyped } from './fields';
import { record } from './record';

/** Requests, and a few other records, that name the order management system. */
export class OmsOption extends record({
  omsId: number('OMSId'),
}) {}

/** Replies that can carry the engine's error. */
export class ApResponseBase extends record({
  errorMessage: text('errormsg'),
  errorCode: untyped('errorcode'),
}) {}
