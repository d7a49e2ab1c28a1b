/*
 * Describes the REST calls under /businesses as data: an entry holds a method, a path template and
 * an ordered list of parameter descriptors, and sends nothing by itself. The calls cover the
 * business's own details, its phone check and submission, its individuals and company
 * shareholders, and two kinds of documents. The finished table is handed to four builders from the
 * layers module, whose results are the exports at the bottom. Requests are typed as plain `object`
 * and no reply type is given, so replies are `unknown` to the type checker.
 */
import { apiClass, factory, functionalLayer, paramCreator } from '../layers';
import { body, op, path } from './operation';

/**
 * The tuple in `op<[...]>` and the descriptors after the path must agree in number and order, and
 * the compiler checks this together with whether each one is required. It does not compare names,
 * so the string in `path('individualId')` has to be kept equal to the `{individualId}` placeholder
 * by hand. In businessesUpdateIndividual, for example, the first argument belongs to the
 * placeholder and the second is the PATCH body.
 */
export const businessesOperations = {
  businessesGetBusiness: op('GET', '/businesses'),
  businessesUpdateBusinessInfo: op<[updateBusinessInfoRequest: object]>(
    'PATCH',
    '/businesses/update',
    body('updateBusinessInfoRequest'),
  ),
  businessesUpdateBusinessAddress: op<[businessAddress: object]>(
    'PATCH',
    '/businesses/update-address',
    body('businessAddress'),
  ),
  businessesUpdateBusinessPhone: op<[updateBusinessPhoneRequest: object]>(
    'PATCH',
    '/businesses/update-phone',
    body('updateBusinessPhoneRequest'),
  ),
  businessesVerifyPhone: op<[verifyBusinessPhoneRequest: object]>(
    'POST',
    '/businesses/verify-phone',
    body('verifyBusinessPhoneRequest'),
  ),
  businessesSubmitBusiness: op<[submitBusinessRequest: object]>(
    'POST',
    '/businesses/submit',
    body('submitBusinessRequest'),
  ),
  businessesCreateIndividual: op<[createBusinessIndividualRequest: object]>(
    'POST',
    '/businesses/individuals',
    body('createBusinessIndividualRequest'),
  ),
  businessesUpdateIndividual: op<[individualId: string, updateBusinessIndividualRequest: object]>(
    'PATCH',
    '/businesses/individuals/{individualId}',
    path('individualId'),
    body('updateBusinessIndividualRequest'),
  ),
  businessesDeleteIndividual: op<[individualId: string]>(
    'DELETE',
    '/businesses/individuals/{individualId}',
    path('individualId'),
  ),
  businessesResendIndividualConfirmationEmail: op<[individualId: string]>(
    'POST',
    '/businesses/individuals/{individualId}/resend-confirmation-email',
    path('individualId'),
  ),
  businessesCreateCompanyShareholder: op<[createBusinessCompanyShareholderRequest: object]>(
    'POST',
    '/businesses/company-shareholders',
    body('createBusinessCompanyShareholderRequest'),
  ),
  businessesUpdateCompanyShareholder: op<
    [companyShareholderId: string, updateBusinessCompanyShareholderRequest: object]
  >(
    'PATCH',
    '/businesses/company-shareholders/{companyShareholderId}',
    path('companyShareholderId'),
    body('updateBusinessCompanyShareholderRequest'),
  ),
  businessesDeleteCompanyShareholder: op<[companyShareholderId: string]>(
    'DELETE',
    '/businesses/company-shareholders/{companyShareholderId}',
    path('companyShareholderId'),
  ),
  businessesResendCompanyShareholderConfirmationEmail: op<[companyShareholderId: string]>(
    'POST',
    '/businesses/company-shareholders/{companyShareholderId}/resend-confirmation-email',
    path('companyShareholderId'),
  ),
  businessesUploadBusinessKybDocument: op<[uploadBusinessKybDocumentRequest: object]>(
    'POST',
    '/businesses/kyb-documents',
    body('uploadBusinessKybDocumentRequest'),
  ),
  businessesDownloadBusinessKybDocument: op<[documentId: string]>(
    'GET',
    '/businesses/kyb-documents/{documentId}',
    path('documentId'),
  ),
  businessesDeleteBusinessKybDocument: op<[documentId: string]>(
    'DELETE',
    '/businesses/kyb-documents/{documentId}',
    path('documentId'),
  ),
  businessesUploadBusinessInternalDocument: op<[uploadBusinessInternalDocumentRequest: object]>(
    'POST',
    '/businesses/internal-documents',
    body('uploadBusinessInternalDocumentRequest'),
  ),
  businessesDownloadBusinessInternalDocument: op<[documentId: string]>(
    'GET',
    '/businesses/internal-documents/{documentId}',
    path('documentId'),
  ),
  businessesDeleteBusinessInternalDocument: op<[documentId: string]>(
    'DELETE',
    '/businesses/internal-documents/{documentId}',
    path('documentId'),
  ),
};

/**
 * These calls run while the module loads, so the table must stay above them: reading a `const`
 * before its declaration throws a ReferenceError.
 */
export const BusinessesApiParamCreator = paramCreator(businessesOperations);
export const BusinessesApiFp = functionalLayer(businessesOperations);
export const BusinessesApiFactory = factory(businessesOperations);
/**
 * The body is empty because the members come from the class that apiClass returns for the table.
 * Being a class declaration, the name also serves as an instance type, unlike the three constants
 * above.
 */
export class BusinessesApi extends apiClass(businessesOperations) {}
