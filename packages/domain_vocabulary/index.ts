/**
 * Exports the whole vocabulary, including the long list of occupations. Code that runs at start-up should import single
 * files instead, for example `domain_vocabulary/wallet`.
 */
export * from './administration';
export * from './constants';
export * from './job_lists';
export { UserJobTitleTranslator } from './job_translators';
export * from './jobs';
export * from './occupation_formatter';
export * from './occupation_translators';
export * from './permissions';
export * from './preferences';
export * from './selectors';
export * from './server_codes';
export * from './user';
export * from './verification';
export * from './wallet';
