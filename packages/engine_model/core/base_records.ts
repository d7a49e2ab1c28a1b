import { number, text, untyped } from './fields';
import { record } from './record';

/** Base of requests and other records that contain the id of the order management system (OMS). */
export class OmsOption extends record({
  omsId: number('OMSId'),
}) {}

/** Base of replies that can contain an error. */
export class ApResponseBase extends record({
  errorMessage: text('errormsg'),
  errorCode: untyped('errorcode'),
}) {}
