// The whole vocabulary, with the occupations. Code that loads with the app takes what it needs from the
// package's files instead (`domain_vocabulary/wallet`).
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
