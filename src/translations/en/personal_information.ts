/*
 * Provides the English wording for personal details, the Canadian provinces and the recurring
 * account review. Its namespaces are spread into EN_TEXTS and read through lookUp with keys such
 * as "provinces:yukon". The contact addresses are copied from OPERATOR when the module loads, so
 * they need no values at lookup.
 */
import { OPERATOR } from '../operator';

/**
 * The two review texts handle the contact address differently. `annual_review.main_text` ends in
 * "at " with a trailing space, because the address follows as the separate entry `support_email`;
 * `resubmission.description` already contains its address through a template literal. The names
 * under `provinces` are lookup keys: for one that isn't listed, such as "provinces:ohio", lookUp
 * returns "ohio" as the text.
 */
export const personalInformationTexts = {
  personal_information: {
    search: 'Search',
    personal: 'Personal',
    financial: 'Financial',
    additional: 'Additional',
    address: 'Address',
    province: 'Province',
    error: 'Something went wrong. Please try again.',
    updated:
      'Your account information has been updated. If there are changes to this information in the future, you can easily update it in your settings.',
  },
  provinces: {
    alberta: 'Alberta',
    british_columbia: 'British Columbia',
    manitoba: 'Manitoba',
    new_brunskwick: 'New Brunskwick',
    newfoundland_and_labrador: 'Newfoundland And Labrador',
    northwest_territories: 'Northwest Territories',
    nova_scotia: 'Nova Scotia',
    nunavut: 'Nunavut',
    ontario: 'Ontario',
    prince_edward_island: 'Prince Edward Island',
    quebec: 'Quebec',
    saskatchewan: 'Saskatchewan',
    yukon: 'Yukon',
  },
  additional_info: {
    account_type: 'Account type',
    employment_type: 'Employment type',
  },
  annual_review: {
    title: 'Annual Account Review',
    main_text:
      'Your QOVA account is due for its annual review. Please review the information below and ensure it is up-to date and accurate. If you have any questions or concerns, please contact our support team at ',
    support_email: OPERATOR.supportEmail,
    personal_information: 'Personal information',
    name: 'Name',
    dob: 'Date of birth',
    contact_information: 'Contact Information',
    phone_number: 'Phone number',
    address: 'Address',
    employment: 'Employment',
    account_type: 'Account type',
    employment_type: 'Employment type',
    type_of_buisness: 'Type of business',
    job_title: 'Job Title',
    company_name: 'Company name',
    edit: 'Edit',
    check_box:
      'I confirm that all of my personal and\nemployment information is true, complete,\naccurate and current.',
  },
  resubmission: {
    title: 'Your profile review is past due',
    description: `Please confirm the accuracy of your information on file to avoid any service interruptions. If you have any questions, please contact ${OPERATOR.complianceEmail}.`,
    delay_text: 'Remind me in 3 weeks',
  },
};
