import type { AxiosRequestConfig } from 'axios';

export type RequestOptions = Omit<AxiosRequestConfig, 'headers'> & { headers?: Record<string, string> };

type Credential = string | Promise<string>;

type Settings = {
  apiKey?: string | ((name: string) => Credential);
  username?: string;
  password?: string;
  accessToken?: string | ((scheme?: string, scopes?: string[]) => Credential);
  /** Base address for all requests. Has priority over the address that is passed to a client. */
  basePath?: string;
  /** Default options for every request. Headers of a single request are added to those in the default options. */
  baseOptions?: RequestOptions;
  formDataCtor?: new () => unknown;
};

/** Optional settings of a REST client. The app uses none of them. */
export class Configuration implements Settings {
  apiKey: Settings['apiKey'];
  username: Settings['username'];
  password: Settings['password'];
  accessToken: Settings['accessToken'];
  basePath: Settings['basePath'];
  baseOptions: Settings['baseOptions'];
  formDataCtor: Settings['formDataCtor'];

  constructor(settings: Settings = {}) {
    this.apiKey = settings.apiKey;
    this.username = settings.username;
    this.password = settings.password;
    this.accessToken = settings.accessToken;
    this.basePath = settings.basePath;
    this.baseOptions = settings.baseOptions;
    this.formDataCtor = settings.formDataCtor;
  }

  isJsonMime(mime?: string | null): boolean {
    return /^(application\/json|[^;/ \t]+\/[^;/ \t]+[+]json)[ \t]*(;.*)?$/i.test(mime ?? '');
  }
}
