import type { AxiosRequestConfig } from 'axios';

export type RequestOptions = Omit<AxiosRequestConfig, 'headers'> & { headers?: Record<string, string> };

type Credential = string | Promise<string>;

type Settings = {
  apiKey?: string | ((name: string) => Credential);
  username?: string;
  password?: string;
  accessToken?: string | ((scheme?: string, scopes?: string[]) => Credential);
  /** Replaces all other base addresses. */
  basePath?: string;
  /** Default options of every request. Headers are merged. */
  baseOptions?: RequestOptions;
  formDataCtor?: new () => unknown;
};

/** Shared settings of a client's requests. The app leaves all of them empty. */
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
