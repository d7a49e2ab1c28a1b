import type { AxiosRequestConfig } from 'axios';

export type RequestOptions = Omit<AxiosRequestConfig, 'headers'> & { headers?: Record<string, string> };

type Answer = string | Promise<string>;

type Settings = {
  apiKey?: string | ((name: string) => Answer);
  username?: string;
  password?: string;
  accessToken?: string | ((scheme?: string, scopes?: string[]) => Answer);
  /** When set, it takes the place of every other base address. */
  basePath?: string;
  /** Laid under the options of every call; the headers are merged one by one. */
  baseOptions?: RequestOptions;
  formDataCtor?: new () => unknown;
};

/** What the requests of a client object have in common. The app's own leaves every field empty. */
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
